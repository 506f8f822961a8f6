/*
 * Spends what a lord has gathered on his army: tavern points, soul will, seals, book notes and
 * elite forces. Each entry pairs a city level with a `keep` action that reads the state of
 * `player` and sends requests through `ask`. An answer may be missing, so most actions simply try
 * and go on, and loops use a missing answer as their sign to stop. Several entries limit
 * themselves to the generals of the default formation, found by `fightersOf`. Nothing is
 * remembered here between visits; the stock is read again at each one.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { EFFECT_TYPE as Effect, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { SKILL_MAX_LVLS } from '@/rules/eliteForces';
import { STUDIES } from '@/rules/militaryBooks';
import { isWorn, NOT_OWNED } from '@/rules/seals';
import { needsOfTransfer } from '@/rules/soldiers';
import { LESSONS } from '@/rules/tavern';
import { MilitaryBookJson } from '@/static_data/MilitaryBookJson';
import { SeniorMedalJson } from '@/static_data/SeniorMedalJson';
import { soldierOf } from '../../../practice/game/general/troops';
import { table } from '../../../practice/game/table';
import { type Habits, type Lord, repeat } from './Habit';

/**
 * Static rows, read once at load; the habit for books goes through them in this order, so earlier
 * books get the first pick of the notes.
 */
const books = table(MilitaryBookJson).getTypeOfBooks();
/**
 * The `mm1` and `mm2` of each row are the pair of seals that is sent to be combined.
 */
const seniorSeals = Object.values(table(SeniorMedalJson).json);
/** Materials that teach a book. */
const NOTES = [1, 2, 3];
/** Points of the tavern by the effect that they teach. */
const POINTS: readonly (readonly [Effect, Kind])[] = [
  [Effect.LEADER, Kind.LEADERTAVERN],
  [Effect.ATTACK, Kind.STRENGTHTAVERN],
  [Effect.MENTAL, Kind.INTELLECTTAVERN],
  [Effect.MILITARY_STRENGTH, Kind.SOLDIERSTAVERN],
];

/**
 * Ids of the generals in the default formation. A lord without that formation gets an empty list,
 * so loops over it do nothing.
 */
const fightersOf = ({ player }: Lord): number[] => [
  ...(player.formations.get(player.defaultFormation)?.generals.values() ?? []),
];

/** Habits that strengthen the army or the soldiers of single generals. */
export const armyHabits: Habits = {
  lessons: {
    from: 10,
    // Points are spent general by general in the order of the formation, so the first ones are
    // served before the others when points are short. A pair of general and effect ends when the
    // stock is below one step, when an answer reports no `addNum`, or after the 50 tries of
    // `repeat`. An effect without an entry in LESSONS uses a step of 1.
    keep(lord) {
      const { player, ask } = lord;
      for (const generalId of fightersOf(lord)) {
        for (const [attriType, kind] of POINTS) {
          const addNum = LESSONS.get(attriType)?.step ?? 1;
          repeat(
            () =>
              player.goods.get(kind) >= addNum &&
              ask(
                Protocol.C_2_S_TAVERN_ATTRI_ADD,
                { generalId, attriType, addNum },
                Protocol.S_2_C_TAVERN_ATTRI_ADD,
              )?.addNum,
          );
        }
      }
    },
  },

  souls: {
    from: CommonConfig.GENERAL_SOUL_OPEN_LEVEL,
    /** Improves souls, but keeps the soul will that the next soldiers of his generals need. */
    keep(lord) {
      const { player, ask } = lord;
      const fighters = player.generals.filter(({ id }) => fightersOf(lord).includes(id));
      // Only the first soldier of a general counts. An unknown soldier is treated as level 0, and
      // one without a further transfer needs 0 souls.
      const kept = fighters.map(({ soldier_id_1: id }) => {
        return needsOfTransfer(soldierOf(id)?.level ?? 0)?.souls ?? 0;
      });
      // Keeps enough for the dearest single transfer, not for all of them together: with needs of
      // 200 and 500 and a stock of 800, he offers 800 - 500 = 300.
      const value = player.goods.get(Kind.SOULWILL) - Math.max(...kept);
      ask(Protocol.C_2_S_GENERAL_SOUL_LEVELUP, { value }, Protocol.S_2_C_GENERAL_SOUL_LEVEL_UP);
    },
  },

  seals: {
    from: 30,
    // The order matters: seals are combined first, so that the list requested afterwards can
    // contain the new senior ones, which are then strengthened and placed.
    keep({ ask }) {
      for (const { mm1: medal_id1, mm2: medal_id2 } of seniorSeals) {
        const { C_2_S_MEDAL_COMBINE, S_2_C_MEDAL_COMBINE } = Protocol;
        ask(C_2_S_MEDAL_COMBINE, { medal_id1, medal_id2 }, S_2_C_MEDAL_COMBINE);
      }
      // `num` is the number of positions for seals. Without an answer it is 0 and both lists are
      // empty, so nothing is strengthened or placed.
      const {
        num = 0,
        medalInfo = [],
        new_medal_info: seniors = [],
      } = ask(Protocol.C_2_S_MEDAL_INFO, {}, Protocol.S_2_C_MEDAL_INFO) ?? {};
      for (const { medalId: medal_id } of seniors) {
        const request = { medal_id, with_golden: 0, up_level: 1 };
        // Strengthens one seal until the server declines, at most 50 times, before the next seal
        // gets its turn.
        repeat(() => ask(Protocol.C_2_S_MEDAL_INTENSIFY, request, Protocol.S_2_C_MEDAL_INTENSIFY));
      }
      // A seal that is already worn counts as free too, since the positions are assigned anew
      // below.
      const isFree = (one: { pos: number }) =>
        one.pos !== NOT_OWNED && (one.pos === 0 || isWorn(one));
      // Senior seals come first, the highest level leading, then ordinary ones in the order of the
      // answer. With 4 positions and 3 senior seals, one ordinary seal is taken.
      const best = [
        ...seniors.toSorted((one, other) => other.level - one.level),
        ...medalInfo.filter(isFree),
      ].slice(0, num);
      for (const [index, { medalId }] of best.entries()) {
        // Positions count from 1, while the index counts from 0.
        const request = { medalId, pos: index + 1 };
        ask(Protocol.C_2_S_MEDAL_HANDLE, request, Protocol.S_2_C_MEDAL_HANDLE);
      }
    },
  },

  books: {
    from: 240,
    keep({ player, ask }) {
      const { C_2_S_MILITARY_BOOK_RANK_UP, S_2_C_MILITARY_BOOK_RANK_UP } = Protocol;
      const { C_2_S_MILITARY_BOOK_LEVEL_UP, S_2_C_MILITARY_BOOK_LEVEL_UP } = Protocol;
      for (const { bookId } of books) {
        for (const itemType of NOTES) {
          // The stock is read again for each book, as the whole amount is offered at once and only
          // what is left can go to the next book.
          const itemNum = player.goods.get(Kind.MATERIAL, STUDIES + itemType);
          const request = { bookId, itemType, itemNum };
          if (itemNum > 0) ask(C_2_S_MILITARY_BOOK_LEVEL_UP, request, S_2_C_MILITARY_BOOK_LEVEL_UP);
        }
        // Asked after the notes, so that levels gained from them can count for the rank.
        ask(C_2_S_MILITARY_BOOK_RANK_UP, { bookId }, S_2_C_MILITARY_BOOK_RANK_UP);
      }
      // One rank weighs as much as ten levels: rank 2 with level 3 makes 23 and goes before rank 1
      // with level 9, which makes 19. `toSorted` leaves the library's own order unchanged.
      const [best] = player.library.books.toSorted(
        (one, other) => 10 * (other.rank - one.rank) + other.level - one.level,
      );
      const request = { bookId: best?.bookId ?? 0 };
      ask(Protocol.C_2_S_MILITARY_BOOK_SET, request, Protocol.S_2_C_MILITARY_BOOK_SET);
    },
  },

  stage: {
    from: 100,
    // One try at each visit; `void` drops the answer, as `keep` returns nothing.
    keep: ({ ask }) =>
      void ask(
        Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE,
        {},
        Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE,
      ),
  },

  reinforcement: {
    from: 100,
    keep(lord) {
      const { player, ask } = lord;
      const fighters = player.generals.filter(({ id }) => fightersOf(lord).includes(id));
      for (const { id: general_id, soldier_id_1, soldier_id_2 } of fighters) {
        // Both soldiers of a general are tried, and a refusal for one does not hold up the other.
        for (const soldier_id of [soldier_id_1, soldier_id_2]) {
          const request = { general_id, soldier_id };
          ask(Protocol.C_2_S_REINFORCED_SOLDIER, request, Protocol.S_2_C_REINFORCED_SOLDIER);
        }
      }
    },
  },

  eliteForces: {
    from: CommonConfig.COMMAND_OPEN_LVL,
    keep(lord) {
      const { player, ask } = lord;
      const { C_2_S_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST: LOOK } = Protocol;
      // The answer itself is not used; the loop below takes its ids from `player.eliteForces`.
      ask(LOOK, {}, Protocol.S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST);
      for (const soldier_id of player.eliteForces.keys()) {
        const { C_2_S_GENERAL_EXTRA_TRAIN_MILITARY_MASION: TRAIN } = Protocol;
        ask(TRAIN, { soldier_id }, Protocol.S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION);
        for (const pos of SKILL_MAX_LVLS.keys()) {
          const { C_2_S_GENERAL_EXTRA_MILITARY_MASION_SKILL_LEVELUP: TEACH } = Protocol;
          const answer = Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_SKILL_LEVELUP;
          ask(TEACH, { soldier_id, pos }, answer);
        }
        // A force that already has a general is trained and taught, but not appointed again.
        if (player.generals.some(({ military_id }) => military_id === soldier_id)) continue;
        // `some` ends at the first appointment that is answered. A general who already leads a
        // force is passed over without a request, as `military_id` is looked up at that moment.
        fightersOf(lord).some((general_id) => {
          const general = player.generals.find(({ id }) => id === general_id);
          const request = { soldier_id, general_id };
          const { C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL: APPOINT } = Protocol;
          const answer = Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL;
          return !general?.military_id && ask(APPOINT, request, answer);
        });
      }
    },
  },

  /** Sends idle generals for books, which his elite forces need. */
  dispatches: {
    from: CommonConfig.COMMAND_OPEN_LVL,
    keep(lord) {
      const { player, ask, look } = lord;
      const { C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH: SEND } = Protocol;
      const { task: tasks = [] } =
        look(
          Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST,
          {},
          Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST,
        ) ?? {};
      // Generals named in a listed task are away and must not be offered for another one.
      const away = tasks.flatMap(({ generals }) => generals.map(({ general_id }) => general_id));
      const idle = player.generals.map(({ id }) => id).filter((id) => !away.includes(id));
      // Only tasks with a `cd_time` of 0 are filled; `ident` gives the number of generals that are
      // taken for one.
      for (const { id, ident: size } of tasks.filter(({ cd_time }) => cd_time === 0)) {
        // `splice` removes the chosen generals from `idle`, so none is sent twice in a visit. With
        // idle generals 7, 8 and 9 and two tasks of size 2, the first gets 7 and 8, the second
        // gets 9, and places left over are 0.
        const [general_id1 = 0, general_id2 = 0, general_id3 = 0, general_id4 = 0] = idle.splice(
          0,
          size,
        );
        const request = { id, general_id1, general_id2, general_id3, general_id4 };
        ask(SEND, request, Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH);
      }
    },
  },
};
