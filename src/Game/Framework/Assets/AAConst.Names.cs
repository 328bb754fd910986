/*
 * Supplies asset names to GetAllAssetNames, from which keyAddressDict and nameByAddress are built
 * when the class is first used. ExpandNameRanges splits each list at white space, so line breaks
 * and indentation in a list don't matter, and it writes out the ranges. Distinct then drops
 * repeated names, and each name that is left is hashed to its address. Lookups compare the exact
 * name, case included, so renaming an entry here makes GetUIAddress return nothing useful for the
 * old name. Two names with the same hash would make building nameByAddress throw, and the class
 * could then not be used at all.
 */
namespace Coralby.Game.Framework;

// "card_1..3" stands for card_1, card_2 and card_3.
static partial class AAConst
{
    /// <summary>Sounds that no code plays. All others are named by <see cref="Config.SoundConfigEnum"/>.</summary>
    const string SoundNames = """
        au_challenge_crownLight au_closeShop au_common_coinCollectOne au_common_tokenCollect au_dailyQuest_QuestCompleted au_drawCard_cardDrop
        au_drawCard_cardFly au_game_cycle
        """;

    /// <summary>
    /// LoadAssetAsync turns an address back into one of these names and, as a table is neither a
    /// Picture nor a PlayableSound, passes the name to Assets.Load. The ending is part of the key:
    /// it is ConfigDataList for nearly all tables, but ConfigDataDictionary for MiniGameDiceBlock
    /// and MiniGameOceanPassReward, while BuildInfo, ads_revenue_segment, FeatureConfig,
    /// FeatureConfigOta and WhiteList have neither. A table that isn't listed has no address, so it
    /// can't be loaded through one.
    /// </summary>
    const string DataTableNames = """
        BuildInfo ads_revenue_segment AquariumsConfigDataList BackgroundSourceConfigDataList BetLevelConfigDataList CardArrayConfigDataList
        CardBackSourceConfigDataList CardDeckConfigDataList CollectMissionConfigDataList DailyChallengeLevelConfigDataList DailyMissionConfigDataList
        DailyRewardConfigDataList DecoConfigDataList EndlessRVConfigDataList EndlessRVItemConfigDataList FeatureConfig FeatureConfigOta
        FishClashConfigDataList FishConfigDataList GameViewConfigDataList GuideConfigDataList HardLevelConfigDataList HardLevelSeedConfigDataList
        ItemConfigDataList LuckyWheelConfigDataList MainLevelConfigDataList MiniGameBingoConfigDataList MiniGameDiceBlockConfigDataDictionary
        MiniGameDiceConfigDataList MiniGameOceanPassConfigDataList MiniGameOceanPassRewardConfigDataDictionary MiniGamePuzzleConfigDataList
        OceanTourConfigDataList PlayerHeadImgConfigDataList PlayerLevelConfigDataList PlayerLevelRewardConfigDataList RobotNameConfigDataList
        SeedConfigDataList ShopConfigDataList SolitaireArtConfigDataList SoundConfigDataList StarRankAIConfigDataList TextConfigDataList
        UIAnimConfigDataList WinAniPathConfigDataList WhiteList
        """;

    /// <summary>
    /// Numbers inside or padded in these names have to be written out. ExpandNameRanges parses
    /// everything after the two dots as an integer, so Effect_common_zhezhao_01..03_new would throw
    /// a FormatException while the class initializes. It also drops leading zeros:
    /// Effect_R5_changjing_qipao_01..02 would yield Effect_R5_changjing_qipao_1 and
    /// Effect_R5_changjing_qipao_2, which are other keys. Prefixes and case vary (Fx, fx_, Effect_,
    /// vfx_) and must match the name that the caller asks for letter by letter.
    /// </summary>
    const string EffectNames = """
        AddScoreEffect Ani_ClaimedFlag_Duihao Effect_Ani_shouye_xingxing Effect_Ani_shouye_xingxingchuxian Effect_baoxiang_open Effect_common_tuowei
        Effect_common_zhezhao_01_new Effect_common_zhezhao_02_new Effect_common_zhezhao_03_new Effect_flyitem_coin Effect_flyitem_star
        Effect_huangguan_tuowei Effect_huangguan_xingxing Effect_jiesuan_R5_beijing Effect_mafabang_chuxian Effect_mafabang_xiaoshi
        Effect_meirenrenwu_baoxiang_icon Effect_qipao_tuowei Effect_Scene_skeleton_chuxian Effect_Shop_xingxing Effect_shoupai_hongtao
        Effect_shoupai_R5_qipao Effect_shouye_jinbi Effect_shouye_xingxingtuowei Effect_shuizuguan_jiesuo Effect_StarRewardChest_1 Effect_summary_star Effect_table_feast
        Effect_table_light Effect_StarRewardChest_2 Effect_StarRewardChest_3 Effect_R5_baozha_big Effect_R5_baozha_inner Effect_R5_baozha_mid Effect_R5_baozha_small
        Effect_R5_changjing_guang Effect_R5_changjing_guang_02 Effect_R5_changjing_guang_03 Effect_R5_changjing_qipao_01 Effect_R5_changjing_qipao_02
        Effect_R5_Dailyltem_baoxiang_beijing Effect_R5_daily_bonus_day7_beijing Effect_R5_dianji_qipao Effect_R5_dropfish_qipao
        Effect_R5_fishname_jiesuo Effect_R5_fishname_qipao Effect_R5_haiyangzhilv_01 Effect_R5_haiyangzhilv_anniu Effect_R5_haiyangzhilv_anniu_02
        Effect_R5_haiyangzhilv_anniu_03 Effect_R5_Hit_CollectionBtn Effect_R5_jiangpai Effect_R5_jiesuan_xingxing Effect_R5_jiesuan_xingxing_fly
        Effect_R5_jinbi_01 Effect_R5_shoujiwu_texiao Effect_R5_shuizuguan_tishi Effect_R5_xingxingbaoxiang_unlock Effect_R5_zhuti_qiehuan
        Effect_R5_zhuti_qipao FxCoinBoom FxCoinFly FxDiamondFly FxDiceScore FxFlyExp FxFlyGold FxFlyShell FxScebgLight fx_Addlihua_fx
        fx_coin_saoguang_Fx fx_CollectionIn_fx fx_fishtank_fx fx_lihua_fx fx_rotary_reward_star_fx fx_saoguang_Fx fx_shell_saoguang_Fx GuideHandItem
        MagicStick TutorialClick UI_Particle_BGlight vfx_gather_gold_01
        """;

    /// <summary>
    /// Both ends of a range count: fish_icon_40001..40023 gives 23 names, and the three fish_icon
    /// ranges give 23 + 22 + 46 = 91. They cover the same numbers as the fish_skeleton_move ranges
    /// in TemplateNames, so a new fish number usually concerns both lists. The digits may follow a
    /// letter directly, as in BigEatSmall_bg1..4, which becomes BigEatSmall_bg1 to BigEatSmall_bg4.
    /// BigEatSmall_plant is listed singly because it has no 3, which a range from 1 to 6 would add.
    /// An entry here gives only an address; LoadAssetAsync still returns null unless PictureLibrary
    /// has the picture.
    /// </summary>
    const string PictureNames = """
        aquariums_icon_41001..41007 fishtank_icon_41001..41007 fishtank_icon_comingsoon fishtank_icon_comingsoon_wenhao ui_aquarium_scence_fishingnet
        ui_aquarium_scence_fish_coin_icon_2 ui_aquarium_scence_fish_stored_icon_1 ui_aquarium_scence_fish_stored_icon_2 ui_aquarium_scence_table
        ui_aquarium_sellfish_arrow ui_aquarium_sellfish_fishingnet_icon BigEatSmall_bg1..4 BigEatSmall_Chest BigEatSmall_ClashEnablePic1
        BigEatSmall_ClashFailPic BigEatSmall_coral1 BigEatSmall_coral2 BigEatSmall_coral3 BigEatSmall_enemy1..4 BigEatSmall_hero BigEatSmall_line
        BigEatSmall_plant1 BigEatSmall_plant2 BigEatSmall_plant4 BigEatSmall_plant5 BigEatSmall_plant6 BigEatSmall_platform BigEatSmall_SharkBody
        BigEatSmall_SharkFin ui_win_ani_picture_1..7 ui_card_back_1..10 add_btn_green_2 ad_ben_green_1 ad_icon_green EndlessRV_ActiveEndUI_BgLight
        EndlessRV_ActiveEndUI_Icon EndlessRV_ItemUI_RewardBK EndlessRV_ItemUI_RewardCoins EndlessRV_ItemUI_RewardCompass EndlessRV_ItemUI_SmallBg1
        EndlessRV_ItemUI_SmallBg2 EndlessRV_ItemUI_SmallBg3 EndlessRV_MainUI_BgLight EndlessRV_MainUI_CloseBtn EndlessRV_MainUI_Complete
        EndlessRV_MainUI_FishBg EndlessRV_MainUI_ProgressBg EndlessRV_MainUI_ProgressBody EndlessRV_MainUI_RvBtnIcon EndlessRV_MainUI_TimeBg
        HomeBigeatsmallItemBtn HomeEndlessRVItem_FreeTips HomeEndlessRVItem_Icon HomeEndlessRVItem_Icon2 ui_course_1..11 ui_course_arrow
        ui_help_content_1..6 ui_help_navigation_next_page ui_help_navigation_point_gray ui_help_navigation_point_light ui_htp_currency_img
        fish_icon_40001..40023 fish_icon_40101..40122 fish_icon_40201..40246 headportrait_31000..31028 home_coin_small magic_bubble
        minimerge_game_candy_icon minimerge_sugarjar_big_icon minimerge_sugarjar_small_icon ui_common_coin_1..6 ui_common_shell_1 ui_common_shell_2
        ui_dailychallenge_level1_icon ui_dailychallenge_level2_icon ui_dailychallenge_level3_icon ui_exp_close ui_fishshop_bubble_1
        ui_fishshop_bubble_2 ui_fishshop_bubble_3 ui_home_enter_ads_icon ui_home_enter_gift1_icon ui_home_enter_gift2_icon ui_home_enter_puzzle_icon
        ui_home_enter_wheel1_icon ui_home_enter_wheel2_icon ui_home_enter_wheel3_icon ui_home_enter_wheel_icon ui_home_savefishicon_1
        ui_home_savefishicon_2 ui_home_savefishicon_3 ui_item_common_fish ui_item_icon_7days ui_item_icon_bingo_ball ui_item_icon_cardbacks
        ui_item_icon_carddecks ui_item_icon_coin ui_item_icon_coin_stack ui_item_icon_collect_mission_24001 ui_item_icon_collect_mission_24002
        ui_item_icon_collect_mission_add1 ui_item_icon_exp ui_item_icon_exp_bg ui_item_icon_gold_group2 ui_item_icon_gold_group3
        ui_item_icon_gold_group4 ui_item_icon_gold_group5 ui_item_icon_magic ui_item_icon_magic_stick ui_item_icon_magic_stick_01 ui_item_icon_pass
        ui_item_icon_pass_mask ui_item_icon_puzzle ui_item_icon_remove_ads ui_item_icon_reward_coins ui_item_icon_reward_shell ui_item_icon_scissor
        ui_item_icon_shell ui_item_icon_star_big ui_puzzle_simple_icon_40701 ui_puzzle_simple_icon_40702 ui_puzzle_simple_icon_40703
        ui_setting_ranking_no1_icon ui_setting_ranking_no2_icon ui_setting_ranking_no3_icon
        """;

    /// <summary>
    /// The search for the first number goes back from the dots only as far as there are digits. In
    /// puzzle_25001_1..36 it stops at the last underscore, so the prefix is puzzle_25001_ and the
    /// numbers run from 1 to 36. The range doesn't yield the plain name puzzle_25001, which
    /// therefore has its own entry. In all this list gives 3 + 3 × 36 = 111 names.
    /// </summary>
    const string PuzzleNames = """
        puzzle_25001 puzzle_25002 puzzle_25003 puzzle_25001_1..36 puzzle_25002_1..36 puzzle_25003_1..36
        """;

    /// <summary>
    /// Four groups of eight names, one for each number from 41001 to 41004. The deco_icon numbers
    /// rise by ten from group to group: the third group has 42021 to 42024. One range from 42001 to
    /// 42034 would give 34 names instead of these 16 and put 18 unlisted ones into the catalogue.
    /// The names scene_41001_Bg to scene_41004_Bg are separate keys from scene_41001..41004 in
    /// TemplateNames, and their number isn't at the end, so they can't be a range.
    /// </summary>
    const string AquariumNames = """
        AlbumBowlUI_Level1 deco_icon_42001 deco_icon_42002 deco_icon_42003 deco_icon_42004 scene_41001_Bg SelectAquariumItem_Bg1
        SelectAquariumItem_Level1 AlbumBowlUI_Level2 deco_icon_42011 deco_icon_42012 deco_icon_42013 deco_icon_42014 scene_41002_Bg
        SelectAquariumItem_Bg2 SelectAquariumItem_Level2 AlbumBowlUI_Level3 deco_icon_42021 deco_icon_42022 deco_icon_42023 deco_icon_42024
        scene_41003_Bg SelectAquariumItem_Bg3 SelectAquariumItem_Level3 AlbumBowlUI_Level4 deco_icon_42031 deco_icon_42032 deco_icon_42033
        deco_icon_42034 scene_41004_Bg SelectAquariumItem_Bg4 SelectAquariumItem_Level4
        """;

    /// <summary>
    /// Gives ten names, four of them from the range. The two backgrounds are written out because
    /// ui_background_01..02 would become ui_background_1 and ui_background_2, without the zero.
    /// AssetsPool looks a background up in Pictures by its plain name, so that route doesn't use
    /// the addresses made from this list.
    /// </summary>
    const string Others = """
        aquariums_bg_41001..41004 BingoBall Windeal AASoundItem GameMain ui_background_01 ui_background_02
        """;

    /// <summary>Templates that aren't windows. All windows are named by <see cref="Config.GameViewConfigEnum"/>.</summary>
    const string TemplateNames = """
        AquariumItem fish_skeleton_move_40001..40023 fish_skeleton_move_40101..40122 fish_skeleton_move_40201..40246 scene_41001..41004
        BaseButton_CloseButton BaseButton_Help BaseButton_Simple BaseButton_Transparent BaseButton_TransparentWithAnim BaseLinkButton BaseProgressBar
        Base_Coin Base_FlyCoinBar Base_FlyDiamondBar Base_FlyExpBar Base_FlyStarBar Base_PokerCardItem Base_PokerCardItemWithMask Base_SquareButton
        Base_TopBg Base_TopPoint BottomBarButton CommonAniCurve FlashEffectItem FontMaterialItem GlobalRewardsTip GlobalRewardTipItem
        RectUITriggerArea RedPointItem SimpleCountDownItem WinAniPathCurve ClaimRewardItem CollectionAniItem CollectionCardBackItem
        CollectionCardFaceItem CollectionGrid DailyChallengeDayCell DailyChallengeDayCellCrown DailyChallengeLevelBtn DailyChallengeTipMessage
        DailyRewardItem DailyRewardItemb EndlessRV_ItemUI FishShopFishAniContainer FishShopFishItem FlyAddItem FlyBottleItem FlyCardBackItem
        FlyCoinItem FlyCollectMissionItem FlyCrownItem FlyDecoretionItem FlyDiamondItem FlyExpItem FlyFishItem FlyFishTankImgItem FlyMissionPointItem
        FlyStarItem OneBigBottleItem OneCardBackItem OneCardFaceItem OneCoinItem OneCollectMissionItem OneCrownItem OneDecoretionItem OneDiamondItem
        OneExpItem OneFishItem OneFishRecycling OneFishSimpleItem OneFishTankItem OneLittleBottleItem OneMissionPointItem OneStarItem
        GameBaseButtonWithIcon GuideAquariumSwitchGuideContent HelpContentItem CollectMissionItem HomeBigeatsmallItem HomeBingoFlyItem HomeBingoItem
        HomeCommonRedBtn HomeDailyBonusltem HomeDiceFlyItem HomeDiceItem HomeEndlessRVItem HomeGiftBagItem HomeOceanPassFlyItem HomePassltem
        HomePuzzleFlyItem HomePuzzleItem HomeRewardItem HomeRotaryTableItem HomeSaveFishFlyItem HomeSaveFishItem MiniGamePigBtn PlayerLevelRewardBtn
        HotArea LevelSummaryNewRecordTip LevelSummary_RvFreeCoin WellDoneClaim BonusRewardFlyItem BonusRewardLayer BonusRewardUpwardMoveItem
        DragCenter GameCardItem GameCardItemForMovingHint GameDiamondRewardOnLevelPassItem GameDiamondRewardTopTipItem GameUIBottomBar
        GameUITopInfoLayer MultiTimesRewardRvLayer Playground PlaygroundCardLayer PlaygroundCardRow SubmarineLayer TapToSkipItem GameCommonBall
        m_MiniGameBingo_Small m_MiniGameBingo_SmallBall MiniGameDiceBlock MiniGameDiceEnableUI MiniGameDiceMapReward MiniGameFlyEfficets
        MiniGamePuzzleEnableUI MiniGameSaveFishEnableUI MiniGameSaveFishPageItem PuzzlePiecesAppearEffectItem NavigationBtn MiniGameOceanPassEnableUI
        PromotionTimeLimitPackUI RemoveAdsUI LocalizationBtnItem Setting_BtnArrow Setting_Info Setting_ToggleMove Setting_ToggleText ToggleBtnsTwo
        ShopItem_Once_ADS ShopSaleUI Shop_Coin_Diamond_Ads SplashUI PlayerLevelItem StarRewardCycleChestItem StarRewardCycleFishItem TurnTableItem
        WeeklyChallengeDayItem WeeklyChallengeLevelItem CommonBgItem CommonBgRoot CommonTipArrowUI CommonTipCollection CommonTipLevelUpItem
        CommonTipUI KvUIManager
        """;
}
