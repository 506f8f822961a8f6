/*
 * Turns a proposal into a marriage by a fight, and ends marriages again. A talk leaves a promise
 * in courtship; the marriage request uses it up, and a win sets the wife and the time from which
 * she can conceive. Both ways to end a marriage go through part, which checks, charges and resets.
 * The power shares are updated after each change of wife.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { GOLD_PAY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { levelAfterDivorce } from '@/rules/confidants';
import { armyOf } from '../../battle/armies';
import { expectChild } from '../child/births';
import { feature } from '../feature';
import { typeValue } from '../table';
import { endOf } from '../time';
import { tellConfidants, updatePowerShares } from './circle';
import { guardOf } from './guards';

const { DIVORCE, DIVORCE_GOOD } = GOLD_PAY_TYPE;
/** Seconds from the wedding to the earliest pregnancy. */
const HONEYMOON = 2 * 86_400;
/** Wife of a veteran account, and the seconds left of her pregnancy. */
const VETERAN = { wife: 6, pregnancy: 86_400 };

/** Marriage with a confidant after a fight against her guard, and divorce. */
export default feature((player, { on, send, pay, atLogin, lords, battlefield }) => {
  const { courtship } = player;
  if (player.isVeteran) {
    player.wife = VETERAN.wife;
    expectChild(player, send, VETERAN.pregnancy);
    updatePowerShares(player);
  }

  atLogin(() => send(Protocol.S_2_C_CONFIDANT_WIFE, { wifeId: player.wife }));
  on(Protocol.C_2_S_CONFIDANT_SYS_INFO, () =>
    send(Protocol.S_2_C_CONFIDANT_SYS_INFO, {
      wifeId: player.wife,
      childrenNum: player.children.length,
    }),
  );

  on(Protocol.C_2_S_CONFIDANT_MARRY, () => {
    const { id: npcId, isWilling } = courtship.promise ?? { id: 0, isWilling: false };
    // The promise is used up before the checks, so a new proposal is needed even after a refusal
    // or a lost fight.
    courtship.promise = null;
    // She may have left the confidants since the proposal, so membership is checked again here.
    if (!isWilling || player.wife > 0 || !player.confidants.has(npcId)) {
      send(Protocol.S_2_C_CONFIDANT_MARRY, { ret: 0, npcId, reportId: '' });
      return;
    }
    const guard = guardOf(npcId, player, lords());
    const { result, reportId } = battlefield.fight(armyOf(player), guard, {
      kind: ReportFieldTypeEnum.PVP_TRAVEL,
    });
    const isWon = result === BattleResultEnum.WIN;
    if (isWon) {
      player.wife = npcId;
      courtship.childFrom = endOf(HONEYMOON);
      updatePowerShares(player);
    }
    send(Protocol.S_2_C_CONFIDANT_MARRY, { ret: Number(isWon), npcId, reportId });
  });

  /** Divorces the wife, whose friendship falls; impossible while she is locked or pregnant. */
  const part = (price: number, levelAfter: (level: number) => number): ServerRetEnum => {
    const wife = courtship.find(player.wife);
    const isFree = wife && wife.lockTime === 0 && player.birthAt === 0;
    // Payment comes last in the condition, so nothing is charged while she is locked or pregnant.
    if (!isFree || !pay({ costType: Kind.GOLD, value: price })) return ServerRetEnum.FAILED;
    player.wife = 0;
    wife.fallTo(levelAfter(wife.dearLv));
    wife.dearExp = 0;
    // Has to follow the reset of player.wife, so that her share no longer counts.
    updatePowerShares(player);
    return ServerRetEnum.SUCCESS;
  };
  on(Protocol.C_2_S_CONFIDANT_DIVORCE, ({ useGold }) => {
    // With useGold the price is that of DIVORCE_GOOD and she keeps her level; otherwise
    // levelAfterDivorce lowers it.
    const price = typeValue('GoldPay', useGold ? DIVORCE_GOOD : DIVORCE);
    const flag = part(price, useGold ? (level) => level : levelAfterDivorce);
    send(Protocol.S_2_C_CONFIDANT_DIVORCE, { flag });
    tellConfidants(player, send);
  });
  on(Protocol.C_2_S_CONFIDANT_WIFE_RESET, () => {
    // Without a wife this is true as well, but part then finds nobody and fails.
    const isOrdinary = !courtship.find(player.wife)?.row.famousType;
    const flag = isOrdinary ? part(0, () => CommonConfig.CONFIDANT_BASE_LV) : ServerRetEnum.FAILED;
    send(Protocol.S_2_C_CONFIDANT_WIFE_RESET, { flag });
    tellConfidants(player, send);
  });
});
