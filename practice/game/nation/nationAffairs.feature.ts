/*
 * Shows the affairs of a nation and turns gifts of silver into progress and feats. A gift is
 * checked, paid, credited by the court and answered, and only then do countrymen react to it.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { AFFAIRS_BASE_VALUE, THRESHOLD_VALUE } from '@/rules/nation';
import { feature } from '../feature';
import { Chancery } from './Chancery';
import { GIFT } from './courtTexts';

/** Feats of one gift from which on countrymen comment on it. */
const NOTABLE_FEATS = 1000;

/** Affairs of the player's nation, which take gifts of silver. */
export default feature((player, service) => {
  const { on, send, pay } = service;
  const chancery = new Chancery(player, service);

  on(Protocol.C_2_S_LOAD_AFFAIRS, () => {
    const { doubled, affairs } = chancery.court;
    send(Protocol.S_2_C_LOAD_AFFAIRS, {
      doubleAffairId: doubled,
      affairVals: affairs.map((value) => value + THRESHOLD_VALUE),
    });
  });

  on(Protocol.C_2_S_CONTRIBUTE_AFFAIRS, ({ affairId, contribute: value }) => {
    const { court } = chancery;
    const isGift =
      court.affairs[affairId - 1] !== undefined && value >= AFFAIRS_BASE_VALUE * player.level;
    // Payment comes last, so an unknown affair or too small a gift costs nothing.
    if (!isGift || !pay({ costType: Kind.COIN, value })) {
      send(Protocol.S_2_C_CONTRIBUTE_AFFAIRS, { ret: 1, affairId, affairVal: 0, gainFeat: 0 });
      return;
    }
    // Must be read before the gift, which may give the offices anew; the congratulation needs the
    // old one.
    const former = player.office;
    const gainFeat = court.give(player, affairId, value);
    // Read after the gift, with the same base added as when the affairs are loaded.
    const affairVal = court.affairs[affairId - 1] + THRESHOLD_VALUE;
    send(Protocol.S_2_C_CONTRIBUTE_AFFAIRS, { ret: 0, affairId, affairVal, gainFeat });
    if (gainFeat >= NOTABLE_FEATS) chancery.comment(GIFT, player);
    chancery.congratulate(player, former);
  });
});
