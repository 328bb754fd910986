namespace Coralby.Game.Framework;

/// <summary>The common tags of information messages. Their texts are the names in lower case.</summary>
public enum LogTag
{
    Default, App, Facebook, Adjust, FireBase, Iap, Ads, BILog, Dictionary, Notification, Helpshift, Temp, Thinking, All,
}
