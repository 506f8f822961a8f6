/*
 * Reckons the levels of the souls once, at setup, from one experience value shared by the five
 * kinds, and writes the sum to the player's power shares and progress. Requests are answered with
 * that same experience.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { SoulsJson } from '@/static_data/SoulsJson';
import { feature } from '../feature';
import { table } from '../table';

const KINDS = [Kind.DRAG, Kind.TIGER, Kind.BASALT, Kind.ROSEFINCH, Kind.ROC];
const POWER_OF_LEVEL = 10;

const souls = table(SoulsJson);

/** The five souls that strengthen all generals. */
export default feature((player, { on, send }) => {
  const exp = player.isVeteran ? 10_000 : 0;
  const levels = KINDS.reduce((sum, kind) => sum + souls.getSoulLevel(kind, exp), 0);
  // Five souls at level 4 make 20 levels, and so 200 points.
  player.powerShares.generalSoulVal = levels * POWER_OF_LEVEL;
  player.progress.general_soul_total = levels;

  on(Protocol.C_2_S_GENERAL_SOUL_INFO, () =>
    send(Protocol.S_2_C_GENERAL_SOUL_INFO, {
      dragon: exp,
      tiger: exp,
      basaltic: exp,
      suzaku: exp,
      roc: exp,
      astrology: 0,
    }),
  );
});
