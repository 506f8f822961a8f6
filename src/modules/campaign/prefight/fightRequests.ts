import { Account } from '@/cache/account/Account';
import { EightTroops } from '@/cache/EightTroops';
import { VexaConfig } from '@/config/VexaConfig';
import { ask } from '@/core/common/ask';
import { BattlePveEnum } from '@/core/enum/BattleEnum';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';

export const ATTACK_SOUND = '33-Attack1';

/** Enemy on the map of a chapter. */
export interface Foe {
  readonly instance_id: number;
  readonly npc_id: number;
}

const { S_2_C_BATTLE_DROPED_INFO, S_2_C_BATTLE_FAILED, S_2_C_ELITE_INSTANCE_ATTACK } = Protocol;

/** The answer may come in any order: what the fight brings before its report. */
function expectReport(isShown: boolean): void {
  if (isShown) {
    Account.get().role.battle.awaitReport();
  }
}

/** `paid`: beyond the attacks of the day, for gold. */
export function fight(foe: Foe, isShown: boolean, paid = false): void {
  expectReport(isShown);
  const request = {
    battle_type: BattlePveEnum.PVE_NORMAL,
    ...foe,
    is_force_atk: paid ? 0 : 1,
    is_show: isShown ? 1 : 0,
  };
  ask(Protocol.C_2_S_REQUEST_BATTLE_PVE, request, [S_2_C_BATTLE_DROPED_INFO, S_2_C_BATTLE_FAILED]);
}

/** Attacks an enemy in a hard chapter or one for skills. `isAuto` skips the report. */
export function fightHard(foe: Foe, isAuto: boolean): void {
  expectReport(!isAuto);
  const request = { ...foe, is_auto: isAuto ? 1 : 0 };
  const answers = [S_2_C_BATTLE_DROPED_INFO, S_2_C_BATTLE_FAILED];
  ask(Protocol.C_2_S_REQUEST_BATTLE_HARD_PVE, request, answers);
}

/** The next one of an elite chapter. */
export function fightElite(ident: number, isShown: boolean): void {
  expectReport(isShown);
  const request = { ident, is_show: isShown ? 1 : 0 };
  const answers = [S_2_C_ELITE_INSTANCE_ATTACK, S_2_C_BATTLE_FAILED];
  ask(Protocol.C_2_S_ELITE_INSTANCE_ATTACK, request, answers);
}

/** Fights the troop at a front of the eight troops. */
export function fightFront({ instance_id, npc_id }: Foe, fronts: number): void {
  expectReport(true);
  const request = {
    level: EightTroops.instance.mode,
    fronts,
    instanceId: instance_id,
    npcId: npc_id,
    bShow: 1,
  };
  const answers = [Protocol.S_2_C_EIGHT_TROOS_BATTLE, S_2_C_BATTLE_FAILED];
  ask(Protocol.C_2_S_EIGHT_TROOS_BATTLE, request, answers);
}

/** Once more against somebody who is beaten, without a report. */
export function sweep(foe: Foe): void {
  ask(Protocol.C_2_S_INSTANCE_SWEEP, { ...foe, fight_num: 1 }, Protocol.S_2_C_INSTANCE_SWEEP_RES);
}

/** A first victory is always shown, later ones only to those who want to see them. */
export const isReportWanted = (npcId: number): boolean =>
  !Account.get().role.campaign.isNpcPass(npcId) || !VexaConfig.IS_FILTER_REPORT;

/** Asks how far the player is, where no map does so: he was shown one enemy only. */
export function refreshAchievements(): void {
  const { campaign } = Account.get().role;
  if (campaign.isShowPreFight) {
    const request = { instance_id: campaign.curCampaignId };
    Connection.get().send(Protocol.C_2_S_LOAD_ACHIEVEMENT, request);
  }
}
