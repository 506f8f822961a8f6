import { CDTimeEnum } from '@/core/enum/GameEnum';
import { VIP_LEVEL } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { forceOf, rateOfWife, SEARCHES_A_DAY } from '@/rules/confidants';
import { WifeEffectJson } from '@/static_data/WifeEffectJson';
import type { PracticeLink } from '../../link/PracticeLink';
import type { Player } from '../Player';
import { table } from '../table';
import { secondsUntil } from '../time';
import type { Lady } from './Lady';

const wifeEffects = table(WifeEffectJson);
/** Bit that marks a countdown during which searches are still free. */
const FREE_BIT = 1 << 31;

/** Names of the daily counters. */
export const [TALKS, SEARCHES, PAID_SEARCHES] = [
  'confidant talks',
  'confidant searches',
  'confidant searches for gold',
];

/** Seconds until the next free search. */
export const waitOf = ({ countdowns, info }: Player): number =>
  info.vip_level < VIP_LEVEL.LEVEL_3 ? secondsUntil(countdowns.get(CDTimeEnum.LOOKING_SOMEONE)) : 0;

/** Ladies who are the player's confidants. */
const confidantsOf = ({ confidants, courtship }: Player): Lady[] =>
  [...confidants].flatMap((id) => courtship.meet(id) ?? []);

/** Sends the search and the confidants; it is also the answer to a refused request. */
export function tellConfidants(player: Player, send: PracticeLink['send']): void {
  const { courtship, today } = player;
  const wait = waitOf(player);
  send(Protocol.S_2_C_CONFIDANT_INFO, {
    placeId: courtship.place,
    cdTime: wait > 0 ? wait : FREE_BIT,
    talkNum: today.get(TALKS),
    searchNum: today.get(PAID_SEARCHES),
    npc: courtship.people,
    surplusLookforCount: Math.max(0, SEARCHES_A_DAY - today.get(SEARCHES)),
    confidants: confidantsOf(player).map(({ row, dearLv: level, happyLv }) => {
      return { ident: row.ident, level, happyLv };
    }),
  });
}

export function tellLady(lady: Lady, send: PracticeLink['send']): void {
  send(Protocol.S_2_C_CONFIDANT_PERSONAL_INFO, {
    npcId: lady.row.ident,
    level: lady.dearLv,
    exp: Math.max(0, lady.dearExp),
    happyLevel: lady.happyLv,
    lockTime: lady.lockTime,
  });
}

/** Updates the fight power from confidants and wife, which the client computes by itself. */
export function updatePowerShares(player: Player): void {
  const { powerShares, progress, courtship, wife, level } = player;
  progress.bosom_friend_level_total = confidantsOf(player).reduce(
    (sum, { dearLv }) => sum + dearLv,
    0,
  );
  powerShares.confidantVal = confidantsOf(player)
    .filter(({ row }) => row.ident !== wife)
    .reduce((sum, lady) => sum + forceOf({ ...lady.row, ...lady }), 0);
  const bride = courtship.find(wife);
  const effect = bride ? wifeEffects.getEffectVal(bride.dearLv, bride.row.iconType) : 0;
  powerShares.wifeRate = bride ? rateOfWife(effect, level) : 0;
}
