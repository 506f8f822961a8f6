/*
 * Settles an attack on a fleet at sea, whether the player robs or is robbed. The battle decides,
 * then both armies come home, the voyage gets a new guard and loses its loot after a defeat, and
 * both lords are told. Whether the attack is allowed has to be settled by the caller, who also
 * credits the returned spoils.
 */
import { BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { SeaRobRet } from '@/core/enum/SeaTradeEnum';
import { MAIL_SHOW_TYPE, MAIL_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { plainText } from '@/utils/plainText';
import { armyOf } from '../../battle/armies';
import { comeHome } from '../afterBattle';
import { link } from '../area/raidLetters';
import type { Service } from '../feature';
import type { Player } from '../Player';
import { endOf } from '../time';
import { GUARD, type Voyage, type Wares } from './seaLane';

/** Seconds until a robber can attack again. */
export const REST = 180;

type Send = Service['send'];

/**
 * Attack on another lord's fleet, of which both get a report. Returns the spoils, or null after a
 * defeat.
 */
export function rob(
  robber: Player,
  voyage: Voyage,
  sendTo: (player: Player) => Send,
  { battlefield }: Pick<Service, 'battlefield'>,
): Wares | null {
  // The getter works out the loot from the present cargo, so it is read once, before anything is
  // lost. From 1000 pieces it is 200; read again after the loss it would be 160, and the messages
  // would disagree with the cargo.
  const { owner, loot } = voyage;
  const outcome = battlefield.fight(armyOf(robber), armyOf(owner), {
    kind: ReportFieldTypeEnum.PVP_SEA_ROB,
    rewards: (result) => (result === BattleResultEnum.WIN ? [loot] : []),
  });
  const isRobbed = outcome.result === BattleResultEnum.WIN;
  comeHome(robber, sendTo(robber), outcome.attacker, owner.level);
  comeHome(owner, sendTo(owner), outcome.defender, robber.level);
  // The guard starts whatever the result, and before onChange, which reports its remaining time to
  // the owner.
  voyage.safeUntil = endOf(GUARD);
  if (isRobbed) voyage.lose(loot);
  for (const [player, other] of [
    [robber, owner],
    [owner, robber],
  ]) {
    // For a lord without a connection sendTo yields a function that does nothing, so both sides
    // can be handled alike.
    sendTo(player)(Protocol.S_2_C_SEA_TRADE_ROB, {
      ret: isRobbed ? SeaRobRet.ROBBED : SeaRobRet.BEATEN_OFF,
      isRobber: Number(player === robber),
      robCDTime: REST,
      objName: other.name,
      reportId: outcome.reportId,
      goodId: loot.goodId,
      costType: loot.costType,
      costValue: isRobbed ? loot.value : 0,
    });
  }
  owner.mailbox.post(letterOf(robber, outcome.reportId, isRobbed));
  voyage.onChange?.();
  return isRobbed ? loot : null;
}

/** Letter to the owner of an attacked fleet. */
function letterOf({ name, level }: Player, reportId: string, isRobbed: boolean) {
  const robber = plainText(name);
  const course = isRobbed
    ? '截住了我们的商船，抢走一舱货物。其余货物无恙，船队继续前行。'
    : '想劫我们的商船，被护船水军杀退。船队继续前行。';
  return {
    type: MAIL_TYPE.MAIL_TYPE_BATTLE,
    title: isRobbed ? '商船遇劫' : '海上退敌',
    content: [
      `　　${level}级主公${link(MAIL_SHOW_TYPE.GENERAL_INFO, robber, robber)}${course}`,
      '',
      `　　${link(MAIL_SHOW_TYPE.BATTLE_REPORT, reportId, '观看此战')}`,
    ].join('\n'),
  };
}
