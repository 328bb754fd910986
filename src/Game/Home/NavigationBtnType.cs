namespace Coralby.Game.Home;

/// <summary>The tabs of the navigation bar, from left to right.</summary>
public enum NavigationBtnType { Aquarium, FishShop, Home, Calendar, OceanTour }
