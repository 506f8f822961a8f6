/*
 * Runs the lantern festival for one player, who makes wishes, calls for help and helps others. He
 * has at most one wish on its way, and its points grow with time and with each help. No timer
 * watches for its arrival: a full wish turns into a letter when the state is next told, and one
 * still rising does so when the festival begins anew. Simulated lords both ask for help and give
 * it, while real players reach each other's lanterns through a shared map of functions.
 */
import { LaternEnum } from '@/core/enum/EventBattleEnum';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind, MAIL_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { FULL, WISH_PRICES } from '@/rules/lanterns';
import { festival, type Gift, rewardOf } from '../activity/festivals';
import { homeOf } from '../arena/arenaRecords';
import { later, pause } from '../chat/chatVoices';
import { draw, roll } from '../dice';
import type { Player } from '../Player';
import { OFFER } from './offer';
import { targetsOf, Wish } from './Wish';

const { NONE, ORDINARY, SENIOR } = LaternEnum;
/** Lowest level for the festival. */
const LEVEL = 100;
/** Milliseconds between two simulated requests for help. */
const PAUSE = 45_000;
/** Largest number of simulated helpers for a player. */
const HELPERS = 2;
/** Number of rewarded helps, after which the player gets a senior lantern. */
const THANKED = 5;
const THANKS: readonly Gift[] = [
  [Kind.COIN, 0, 8000],
  [Kind.MILITARY, 0, 1000],
];

/** Function that lifts a player's lantern, and returns whether he has one. */
const lifts = new WeakMap<Player, (helper: Player) => boolean>();

/** Lantern festival: wishes rise to the moon, faster with the help of others. */
export default festival(ACTIVITY_TYPE.LATERN, '元宵灯会', (player, service) => {
  const { claim, on, send, pay, gain, lords, everyone, today } = service;
  let wishes = 0;
  let seniorLanterns = 0;
  let seniorWishes = 0;
  let helped = 0;
  let wish: Wish | null = null;
  // Points that the client was told last; the keep-alive handler compares with them, to send news
  // only after a change.
  let told = 0;
  /** Ids of the simulated lords who wait for help. */
  const callers = new Set<number>();
  // Zero lets the first call through without a pause.
  let calledAt = 0;

  const fulfil = ({ reward }: Wish) => {
    wish = null;
    player.mailbox.post({
      type: MAIL_TYPE.MAIL_TYPE_SYS,
      title: '心愿成真',
      content:
        '　　主公放的花灯已到月亮上。\n　　月中人读了三遍，说字写得不错，命玉兔备了礼，连夜送下来。',
      goods: [reward],
    });
  };
  const tell = () => {
    // Comes before the message is built, so a lantern that has just arrived is reported as no wish
    // with 0 points.
    if (wish && wish.points >= FULL) fulfil(wish);
    told = wish?.points ?? 0;
    send(Protocol.S_2_C_LATERN_INFO, {
      wish_num: wishes,
      class_num: seniorLanterns,
      wish_point: told,
      wish_type: wish?.kind ?? NONE,
      use_class: seniorWishes,
      assist_num: helped,
      reward_index: wish?.target ?? 0,
      cd_time: wish ? 1 : 0,
    });
  };

  const home = () => ({ server_id: everyone()[0]?.serverId ?? '', server_name: homeOf(service) });
  const callFor = ({ id, name }: Player, { kind, points }: Pick<Wish, 'kind' | 'points'>) => ({
    ...{ acc_id: id, name, ...home() },
    ...{ wish_type: kind, wish_point: points, cd_time: 1 },
  });
  /** Simulates a request for help. */
  const hearCall = () => {
    if (today() === 0 || player.level < LEVEL || Date.now() - calledAt < PAUSE) return;
    calledAt = Date.now();
    const [lord] = draw(lords(), 1);
    // The id stays until the player helps this lord or the festival begins anew. A lord drawn
    // twice in between counts once.
    callers.add(lord.id);
    const kind = roll(4) === 0 ? SENIOR : ORDINARY;
    send(Protocol.S_2_C_LATERN_PLAYER_INFO, callFor(lord, { kind, points: roll(FULL) }));
  };

  // Returns false without a wish, so that the helper gets neither thanks nor a count. The help may
  // fill the points, in which case tell() delivers the reward at once.
  const lift = ({ name }: Player) => {
    if (!wish) return false;
    wish.help();
    const { server_name } = home();
    send(Protocol.S_2_C_LATERN_ASSIST_PlAYER_INFO, { name, server_name });
    tell();
    return true;
  };
  // Lets the handler of another player lift this player's lantern.
  lifts.set(player, lift);

  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    hearCall();
    // Points are whole numbers, so a slow rise causes a message only when the next point is
    // reached.
    if (wish && wish.points !== told) tell();
  });
  claim(Protocol.C_2_S_LATERN_INFO, () => {
    tell();
    hearCall();
  });

  // A refused request is answered with the player's present state.

  claim(Protocol.C_2_S_LATERN_SELECT, ({ select, index }) => {
    const kind: LaternEnum = select;
    const isSenior = kind === SENIOR;
    // The price depends on the ordinary wishes made so far. Past the end of the list it is
    // undefined, which means that no ordinary wish is left, whereas 0 means a free one.
    const value = isSenior ? 0 : WISH_PRICES[wishes];
    const canWish = isSenior ? seniorLanterns > 0 : kind === ORDINARY && value !== undefined;
    const isPaid = () => !value || pay({ costType: Kind.GOLD, value });
    // Payment is a function and stands last, so gold is taken only after the other conditions
    // hold. An index outside the targets is refused before that.
    if (wish || !canWish || !(index in targetsOf(kind)) || !isPaid()) return tell();
    if (isSenior) {
      seniorLanterns--;
      seniorWishes++;
    } else {
      wishes++;
    }
    wish = new Wish(kind, index);
    // This gift comes at once, whatever the wish; the chosen target follows by letter.
    gain(...(isSenior ? OFFER.sebase : OFFER.orbase).map(rewardOf));
    tell();
  });

  claim(Protocol.C_2_S_LATERN_ASSIST_REQ, () => {
    if (!wish) return tell();
    const call = callFor(player, wish);
    for (const seat of everyone()) seat.send(Protocol.S_2_C_LATERN_PLAYER_INFO, call);
    // The wish may have arrived by the time a helper comes. The lift looks at the wish of that
    // moment, and does nothing if there is none.
    for (const helper of draw(lords(), 1 + roll(HELPERS))) later(pause(), () => lift(helper));
  });

  claim(Protocol.C_2_S_LATERN_ASSIST, ({ acc_id }) => {
    const other = everyone().find((seat) => seat.player.id === acc_id && seat.player !== player);
    // Deleting the id both tests and uses up a simulated call, so each can be answered once.
    // Otherwise the id must belong to another player whose lantern is on its way.
    const isLifted = callers.delete(acc_id) || (other && lifts.get(other.player)?.(player));
    if (!isLifted) return send(Protocol.S_2_C_LATERN_ASSIST, { ret: 1, assist_num: helped });
    helped++;
    if (helped <= THANKED) gain(...THANKS.map(rewardOf));
    // Equality gives the lantern exactly once: helps 1 to 5 are thanked, 40,000 coins together,
    // the fifth adds the lantern, and the sixth brings neither.
    if (helped === THANKED) seniorLanterns++;
    send(Protocol.S_2_C_LATERN_ASSIST, { ret: 0, assist_num: helped });
    tell();
  });

  return {
    offer: () => OFFER,
    /** Lanterns that are still on their way arrive at the end of the festival. */
    begin() {
      // Must precede the reset, and sends the reward however few points the wish has.
      if (wish) fulfil(wish);
      [wishes, seniorLanterns, seniorWishes, helped] = [0, 0, 0, 0];
      callers.clear();
    },
  };
});
