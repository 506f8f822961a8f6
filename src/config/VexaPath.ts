/**
 * Roots of all asset paths, to be joined with the name that follows. The first folder of a path
 * decides its bundle.
 */
export class VexaPath {
  // First folders, as elements of a path
  static readonly ANIM_ROOT = 'anim';
  static readonly EFFECT_ROOT = 'effect';
  static readonly IMAGE_ROOT = 'images';

  // Prefabs
  static readonly PREFAB_UI = 'prefabs/modules/';
  static readonly COMMON_TIPS = 'prefabs/modules/tips/';

  // Interface pictures
  static readonly UI = 'ui/';
  static readonly RES_COMMON = 'ui/common/';
  static readonly UI_GENERAL = 'ui/general/';

  // Pictures, most of them named by static tables
  static readonly IMAGES_UI = 'images/';
  static readonly MODULES_UI = 'images/modules/';
  static readonly ITEMS_UI = 'images/Item/';
  static readonly ICON_UI = 'images/Icon/';
  /** Takes an `EQUIP_ICON_TYPE` behind it. */
  static readonly GENERAL_EQUIP_STATUS_ICON = 'images/modules/general/icon/icon_equipment';
  static readonly GENERAL_ICON = 'images/modules/general/icon/';
  /** Takes the quality behind it. */
  static readonly GENERAL_QUALITY = 'images/modules/general/icon/d1028_';
  static readonly IMAGE_PUSH_GIFT = 'images/PushGift/';
  static readonly CONFIDANT_UI = 'images/ConfidantScene/';
  static readonly CONFIDANT_TONGQUE_UI = 'images/ConfidantScene/tongQue/';
  static readonly TECH_UI = 'images/Tech/';
  static readonly GENERAL_IMG = 'images/General/';
  /** Generals to below the belt, by the names of their heads. */
  static readonly GENERAL_FIGURE = 'ui/scenes/figure/';
  /** Generals down to their soles, in layers. */
  static readonly GENERAL_STANDING = 'ui/scenes/drill/trainee/';
  /** Generals at a feast: a body and the arm with its cup. */
  static readonly FEAST_GUEST = 'ui/scenes/feast/guest/';
  /** Confidants who stand, by the names of their heads. */
  static readonly BEAUTY_FIGURE = 'ui/scenes/formation/lady/';
  /** Heads of ladies, cut from their large pictures. */
  static readonly BEAUTY_HEAD = 'ui/scenes/confidant/head/';
  static readonly CHILD_UI = 'images/Child/';
  static readonly MEDAL = 'images/Medal/';
  static readonly BEAUTY_UI = 'images/Beauty/';
  static readonly CHILD_TRAIN_UI = 'images/ChildTrain/';
  static readonly CHILD_CITY_ICON_UI = 'images/CityIcon/';
  static readonly IMAGES_SOLDIER_ICON = 'images/Soldier/';
  static readonly HORSE_UI = 'images/Horses/';
  static readonly IMAGES_RES_TYPE = 'images/ResType/';
  static readonly BATTLE_BG = 'images/battle_bg/';
  static readonly COMMAND_UI = 'images/Command/';
  static readonly ACTIVITY_UI = 'images/Activity/';
  static readonly NEW_WORLD_UI = 'images/NewWorld/';
  static readonly EXCLUSIVE_WEAPON_NAME = 'images/ExclusiveWeaponName/';
  static readonly EXCLUSIVE_WEAPON = 'images/ExWeapon/';
  /**
   * Folder below `IMAGES_UI` with a folder for each exclusive weapon: its picture, and the corners
   * of its drawing.
   */
  static readonly EXCLUSIVE_WEAPON_SP = 'ExWeapon/';
  static readonly ANCIENT_CITY = 'images/AncientCity/';
  /** Takes the number of the icon behind it. */
  static readonly NEW_WORLD_LEGION_ICON = 'images/NewWorld/LegionIcon/ghjt';
  /** Takes the quality behind it. */
  static readonly GENERAL_QUALITY_COMMON = 'images/modules/general/icon/frame_general_';
  static readonly FALG = 'images/Flag/';
  static readonly COUNTRY = 'images/common/country/';

  // Screen animations
  static readonly ANIMATION = 'anim/module/';
  static readonly PUSH_GIFT_ANIM = 'anim/module/push_gift/';
  static readonly CONFIDANT_ANIM = 'anim/module/confidant/';

  // Effects
  static readonly EFFECT = 'effect/';
  static readonly EFFECT_UI = 'effect/ui/';
  static readonly EFFECT_KNIGHT_TOWER = 'effect/knight_tower/';
  static readonly EFFECT_HUNTING = 'effect/ui/hunting/';
  static readonly EFFECT_CONFIDANT = 'effect/ui/confidant/';
  static readonly EFFECT_NEW_WORLD = 'effect/ui/new_world/';
  static readonly EFFECT_TAVERN = 'effect/ui/tavern/';
  static readonly EFFECT_SUPPRESS_REBEL = 'effect/ui/suppress_rebel/';
  static readonly EFFECT_SEVENSTAR_BOX = 'effect/ui/seven_star_box/';
  static readonly EFFECT_UI_CHILD = 'effect/ui/child/';
  static readonly BATTLE_EFFECT = 'effect/battle/effect/';
  static readonly BATTLE_ARMY = 'effect/battle/army/';

  // Fonts, sounds, films, hot-update manifests
  static readonly FONT = 'font/';
  /** The text font of the client. */
  static readonly FONT_DIR = 'font/fzysh';
  static readonly SOUND = 'sound/';
  static readonly VIDEO = 'video/';
  static readonly MANIFEST = 'manifest/';

  static readonly STATIC_DATA_BASE = 'static_data/';

  /** The tables and the word list of the build's language. */
  static get STATIC_DATA(): string {
    const language: string = import.meta.env?.VEXA_LANG || 'cn';
    return `${VexaPath.STATIC_DATA_BASE}${language}/`;
  }
}
