namespace Coralby.Game.Home;

/// <summary>The tabs of the bar at the foot of the home screen, from left to right.</summary>
public enum NavigationBtnType { Aquarium, FishShop, Home, Calendar, OceanTour }
