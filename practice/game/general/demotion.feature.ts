/*
 * Resets a general to a fresh one at level 1 in a lower form, if one is free, and returns a share
 * of what was spent on him. Both ways in, by token or by the activity with its price in gold,
 * check the general first, take the payment last and then go through beginAnew. The activity
 * remembers the ids it has reset and refuses them a second time, and it resends its terms at login
 * or when they have changed.
 */
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind, QUALITY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { demotionReturns, rewardOf } from '@/rules/generalReturns';
import { ExclusiveWeaponDrawingJson } from '@/static_data/ExclusiveWeaponDrawingJson';
import { tellOffer } from '../activity/festivals';
import { recall } from '../child/service';
import { roll } from '../dice';
import { findItem, rowOf, takeItem } from '../equipment/items';
import { feature } from '../feature';
import { tellPower } from '../power';
import { table } from '../table';
import { now } from '../time';
import { isMet, makeGeneral, removeGeneral } from './generals';
import { forgetInvestment, investmentIn, returnTables } from './investments';

const type = ACTIVITY_TYPE.GENERAL_DECOMPOSE_DISCOUNT;
const MONTH = 30 * 86_400;
/** Price in gold and returned share during the activity, by quality. */
const OFFERS: Partial<Record<number, [gold: number, percent: number]>> = {
  [QUALITY_TYPE.QUALITY_2]: [0, 90],
  [QUALITY_TYPE.QUALITY_3]: [100, 95],
  [QUALITY_TYPE.QUALITY_5]: [300, 100],
};

/**
 * Rows without a weapon are left out of the random draw.
 */
const pieces = Object.values(table(ExclusiveWeaponDrawingJson).json).filter(
  ({ weaponId }) => weaponId !== undefined,
);

/**
 * Reset of generals, for a token or for gold during the activity. Their investments are returned.
 */
export default feature((player, { on, send, atLogin, pay, gain, onGain, onPurchase }) => {
  const { generals, seated } = player;
  const demoted: number[] = [];
  let paid = 0;
  const find = (id: number) => generals.find((general) => general.id === id);
  // The last general must stay, and one on the stage has to leave it first.
  const canBeginAnew = (general: GeneralInfo | undefined): general is GeneralInfo =>
    general !== undefined && generals.length > 1 && !seated.has(general.id);

  /** Lowest form of a hero that the player does not have. */
  const firstForm = (id: number): number => {
    const former = returnTables.general.getPreGeneralByIdent(id)?.ident;
    // Goes down one form at a time and stops before one that the player has already met.
    const isFree = former && !isMet(player, former);
    return isFree ? firstForm(former) : id;
  };
  const beginAnew = (general: GeneralInfo, percent: number, hasToken: boolean): GeneralInfo => {
    // The order matters: the investment is read before it is forgotten, and the old record is
    // removed before the fresh one is pushed, as both bear the same id when no lower form is free.
    const investment = investmentIn(player, general);
    gain(...demotionReturns(returnTables, investment, percent, hasToken).map(rewardOf));
    const fresh = makeGeneral(firstForm(general.id), 1);
    removeGeneral(player, general.id, fresh.id);
    forgetInvestment(player, general);
    player.troops.delete(fresh.id);
    recall(player, general, fresh);
    generals.push(fresh);
    if (player.mainGeneral === general.id) player.mainGeneral = fresh.id;
    return fresh;
  };

  onGain(Kind.RANDOM_EX_WEAPON, (count) => {
    // Each piece is rolled for itself, so a gain of 3 can bring drawings for three different
    // weapons.
    for (let piece = 0; piece < count; piece++) {
      gain({ costType: Kind.EX_DRAWING, value: pieces[roll(pieces.length)].ident, num: 1 });
    }
  });

  on(Protocol.C_2_S_REBUILD_GENERAL_BY_ITEM, ({ ep_db_id, general_id }) => {
    const token = findItem(player, ep_db_id);
    const general = find(general_id);
    const isToken = token && rowOf(token).type === ITEM_TYPE.ITEM_CAST_TOKEN;
    // The token is taken last, so a request that fails another check does not use it up.
    if (!isToken || !canBeginAnew(general) || !takeItem(player, token)) return;
    const fresh = beginAnew(general, rowOf(token).effectValue, true);
    send(Protocol.S_2_C_REBUILD_GENERAL_BY_ITEM, {
      ep_db_id,
      remove_general_id: general_id,
      main_general_id: player.mainGeneral,
      general: fresh,
    });
    tellPower(player, send);
  });

  // The activity

  const offerFor = (general: GeneralInfo) => OFFERS[general.quality_type];
  const tellState = () =>
    send(Protocol.S_2_C_REBUILD_GENERAL_INFO, { payNum: paid, consumeNum: 0, generalId: demoted });
  // Terms last sent, kept as text because lists built anew cannot be compared by identity.
  let offered = '';
  /** Who gains insight, joins or begins anew has other terms than before. */
  const tellTerms = (isAnew: boolean) => {
    // One entry for each general on offer, such as {"226":[100,95]} for 100 gold and a return of
    // 95 percent.
    const offers = generals.filter(offerFor).map((one) => ({ [one.id]: offerFor(one) }));
    const terms = JSON.stringify(offers);
    if (terms === offered && !isAnew) return;
    offered = terms;
    const span = { startTime: player.createdAt, endTime: now() + MONTH };
    tellOffer(send, type, span, { generallist: offers, paygold: 0, costgold: 0 });
  };
  on(Protocol.C_2_S_KEEP_ALIVE, () => tellTerms(false));
  atLogin(() => {
    const span = { startTime: player.createdAt, endTime: now() + MONTH };
    tellTerms(true);
    const day = { ...span, activityType: type, activityName: '解甲归元', value: 0 };
    send(Protocol.S_2_C_ACTIVITY_DAY, day);
    tellState();
  });
  onPurchase(({ gold }) => {
    paid += gold;
  });
  on(Protocol.C_2_S_REBUILD_GENERAL_INFO, tellState);
  on(Protocol.C_2_S_REBUILD_GENERAL, ({ generalId }) => {
    const general = find(generalId);
    if (!canBeginAnew(general) || demoted.includes(generalId)) return;
    // A quality without an offer yields neither price nor share, which ends the request below.
    const [gold, percent] = offerFor(general) ?? [];
    if (gold === undefined || percent === undefined) return;
    // A price of 0 is a valid offer and skips the payment, hence the check against undefined
    // above.
    if (gold > 0 && !pay({ costType: Kind.GOLD, value: gold })) return;
    demoted.push(generalId);
    const info = beginAnew(general, percent, false);
    const { mainGeneral } = player;
    send(Protocol.S_2_C_REBUILD_GENERAL, { rmGeneralId: generalId, mainGeneral, info });
    tellState();
    tellPower(player, send);
  });
});
