/*
 * Looks up a module's own condition in a table and applies it to the player's present state. The
 * conditions are small functions over the role's models, shared where several modules depend on
 * the same thing. No result is stored, so an answer holds only for the moment of the call.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import type { MenuItemRow } from '@/static_data/MenuItemData';
import type { Role } from './Role';

type ReachRule = (role: Role, row: MenuItemRow) => boolean;

/** The level from which holders of the supremacy skill may use private weapons. */
const SUPREMACY_WEAPON_LEVEL = 240;

/** The chapter whose end opens the hard achievements. */
const HARD_ACHIEVEMENT_INSTANCE = 39;

const hasCrop: ReachRule = (role) => role.crops.hasCrop;
const hasLegion: ReachRule = (role) => role.newWorld.hasLegion;
/**
 * Builds the rule for one activity type. Missing information and an empty object both count as
 * off.
 */
const isActivityOn =
  (type: ACTIVITY_TYPE): ReachRule =>
  (role) =>
    Object.keys(role.activity.getActivityInfo(type) ?? {}).length > 0;
/**
 * The fixed level replaces the row's limit for holders of the skill. With a lvlLimit of 300, a
 * player of level 250 passes with the skill and is refused without it.
 */
const canUsePrivateWeapon: ReachRule = (role, row) =>
  role.level >= (role.supremacy.isSupremacySkill ? SUPREMACY_WEAPON_LEVEL : row.lvlLimit);

/** Conditions of modules besides their level. */
const RULES: Partial<Record<number, ReachRule>> = {
  [MOUDLE_TYPE.MOUDLE_EQUIP_WAR_FLAG]: (role) =>
    role.level >= CommonConfig.BATTLE_FLAG_OPEN_LEVEL || role.equipment.flagsBagList.size > 0,
  [MOUDLE_TYPE.COMPETITION_INTEGRAL_EXCHANGE]: isActivityOn(ACTIVITY_TYPE.FULL_CUP_INTEGRAL),
  [MOUDLE_TYPE.COMPETITION_POINT_EXCHANGE]: isActivityOn(ACTIVITY_TYPE.FULL_CUP_MATCHPOINT),
  [MOUDLE_TYPE.MODULE_SUPREMACY]: (role) => !role.supremacy.isClosed(),
  [MOUDLE_TYPE.MOUDLE_HARD_ACHIEVEMENT]: (role) =>
    role.campaign.isPassInstance(HARD_ACHIEVEMENT_INSTANCE),
  [MOUDLE_TYPE.MOUDLE_GENERAL_PRIVATE_WEAPON]: canUsePrivateWeapon,
  [MOUDLE_TYPE.MOUDLE_EQUIP_PRIVATE_WEAPON]: canUsePrivateWeapon,
  [MOUDLE_TYPE.MOUDLE_CROP_INFO]: hasCrop,
  [MOUDLE_TYPE.MOUDLE_CROP_TECHNOLOGY]: hasCrop,
  [MOUDLE_TYPE.MOUDLE_CROP_APPLY]: hasCrop,
  [MOUDLE_TYPE.MOUDLE_CORP_BATTLE_SIGN_IN]: hasCrop,
  [MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_INFO]: hasLegion,
  [MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_MEMBER]: hasLegion,
  [MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_TECH]: hasLegion,
  [MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_APPLY]: hasLegion,
};

export function isReached(role: Role, moduleType: number, row: MenuItemRow): boolean {
  // A module without a rule passes. `??` replaces only a missing result, so a rule's false stays
  // false.
  return RULES[moduleType]?.(role, row) ?? true;
}
