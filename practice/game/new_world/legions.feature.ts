/*
 * Answers the player's requests to list, look up, found, join, leave and dissolve legions. Each
 * handler reads the current warlord and realm through one shared LegionTent, checks the request,
 * and only then changes the legion, its books and the realm's list. Founding and joining share one
 * countdown, which must have run out before either succeeds. The join rules sit in a single
 * function that changes nothing, so that a direct application and the automatic search judge a
 * legion in the same way.
 */
import { CDTimeEnum } from '@/core/enum/GameEnum';
import {
  LEGION_COST,
  LEGION_MEMBER_TYPE as Post,
  JOIN_LEGIOM as Result,
} from '@/core/enum/LegionEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { LAST_LISTED_LEGION, LEGION_PAGE_SIZE } from '@/rules/legion';
import { isName } from '@/rules/names';
import { feature } from '../feature';
import { secondsUntil } from '../time';
import { Legion } from './Legion';
import { booksOf } from './LegionBooks';
import { LegionTent } from './LegionTent';
import { detailOf, entryOf, identityOf, nameOf, rankingOf } from './legionNews';
import { clockOf } from './news';
import type { Warlord } from './Warlord';

/** First id for legions founded by players. */
const FIRST_ID = 101;

/** Legions of the new world: list, founding, joining and leaving. */
export default feature((player, service) => {
  const { on, send, pay } = service;
  const tent = new LegionTent(player, service);
  const restEnd = () => player.countdowns.get(CDTimeEnum.JOIN_CORPS) ?? 0;

  on(Protocol.C_2_S_NEWWORLD_LEGION_DETAILINFO, () =>
    send(Protocol.S_2_C_NEWWORLD_LEGION_DETAIL_INFO, detailOf(tent.self)),
  );

  // The list

  const rankOf = (legion: Legion | null) => (legion ? rankingOf(tent.realm).indexOf(legion) : -1);

  on(Protocol.C_2_S_NEWWORLD_LEGION_RANK, ({ pos }) => {
    // The page ends at the last listed legion even if pos plus the page size goes beyond it; a pos
    // at or past that end gives an empty list.
    const end = Math.min(pos + LEGION_PAGE_SIZE, LAST_LISTED_LEGION);
    send(Protocol.S_2_C_NEWWORLD_LEGION_RANK, {
      pos,
      self_rank: rankOf(tent.legion),
      cd_time: secondsUntil(restEnd()) > 0 ? clockOf(restEnd()) : 0,
      legion_ary: rankingOf(tent.realm).slice(pos, end).map(entryOf),
    });
  });

  on(Protocol.C_2_S_NEWWORLD_QUERY_LEGION, ({ name }) => {
    const legion = tent.realm.legions.find((one) => one.name === name);
    // Ranks count from 0, and -1 means no legion. After a failed search the entry is merely the
    // realm's first legion, so it has to be read together with result 0 and op_rank -1.
    send(Protocol.S_2_C_NEWWORLD_QUERY_LEGION, {
      result: legion ? 1 : 0,
      self_rank: rankOf(tent.legion),
      op_rank: rankOf(legion ?? null),
      legion: [entryOf(legion ?? tent.realm.legions[0])],
    });
  });

  on(Protocol.C_2_S_NEWWORLD_CHECK_DECLARATION, ({ legion_id }) => {
    const legion = tent.realm.legions.find(({ id }) => id === legion_id);
    if (!legion) return;
    send(Protocol.S_2_C_NEWWORLD_DECLARATION_INFO_LIMIT, {
      legion_id,
      level_limit: legion.levelLimit,
      power_limit: booksOf(legion).powerLimit,
      auto_apply: legion.isOpen ? 1 : 0,
      flag: legion.icon,
      declare_content: legion.declaration,
    });
  });

  // Founding

  const isNameFree = (name: string) => !tent.realm.legions.some((one) => one.name === name);

  on(Protocol.C_2_S_NEWWORLD_CREATE_LEGION, (wish) => {
    const { self, realm } = tent;
    const name = wish.name.trim();
    const isFree = self && !self.legion && !tent.isClosed && secondsUntil(restEnd()) === 0;
    const price = { costType: Kind.GOLD, value: LEGION_COST.CREATE_LEGION };
    // The payment comes last because it takes the gold: a wish refused by an earlier check stops
    // the chain and costs nothing.
    if (!isFree || !isName(name) || !isNameFree(name) || !pay(price)) {
      send(Protocol.S_2_C_NEWWORLD_CREATE_LEGION, { legion_id: 0, result: 1 });
      return;
    }
    // One above the highest id in use, and at least 101: with ids 3 and 40 the new one is 101, and
    // with 40 and 101 it is 102.
    const id = Math.max(FIRST_ID - 1, ...realm.legions.map((one) => one.id)) + 1;
    const legion = new Legion(id, name, self.country);
    legion.icon = wish.flag;
    legion.city = realm.homeOf(self);
    legion.declaration = wish.declare_content;
    legion.levelLimit = wish.level_limit;
    legion.isOpen = wish.auto_apply > 0;
    booksOf(legion).powerLimit = wish.power_limit;
    tent.forget(self);
    legion.enroll(self, Post.COMMANDER);
    realm.legions.push(legion);
    send(Protocol.S_2_C_NEWWORLD_CREATE_LEGION, { legion_id: id, result: 0 });
    realm.rehouse(self);
    const news = { legion_id: id, country_id: self.country, legion_name: name, ...nameOf(self) };
    realm.tell((tell) => tell(Protocol.S_2_C_NEWWORLD_CREATE_LEGION_BROADCAST, news));
  });

  // Joining

  /** Answer to an application. */
  const joinResultOf = (self: Warlord | undefined, legion?: Legion): Result => {
    // The first rule that fails decides the answer, so a resting lord below the level limit hears
    // NOT_MEET2 and not NOT_MEET. The later checks also rely on the first ones having ruled out a
    // missing lord or legion.
    if (!self) return Result.NOTIN_NEWWORLD;
    if (self.legion) return Result.ALREADY_JOIN1;
    if (!legion || legion.country !== self.country) return Result.NOT_MEET_LEGION;
    if (secondsUntil(restEnd()) > 0) return Result.NOT_MEET2;
    if (self.level < legion.levelLimit) return Result.NOT_MEET;
    if (self.power < booksOf(legion).powerLimit) return Result.NOT_MEET1;
    if (booksOf(legion).isFull) return Result.MEMBER_FULL;
    // While the tent is closed, even an open legion only takes an application.
    return legion.isOpen && !tent.isClosed ? Result.SUCCESS : Result.APPLE_SUC;
  };

  on(Protocol.C_2_S_NEWWORLD_APPLY_JOIN_LEGION, ({ legion_id }) => {
    const { self, realm } = tent;
    const legion = realm.legions.find(({ id }) => id === legion_id);
    const result = joinResultOf(self, legion);
    send(Protocol.S_2_C_NEWWORLD_APPLY_JOIN_LEGION, { legion_id, result });
    if (!self || !legion) return;
    if (result === Result.SUCCESS) tent.admit(self, legion);
    // A repeated application gets the same answer again, but the lord is not listed twice and the
    // members are not told twice.
    if (result === Result.APPLE_SUC && !booksOf(legion).applicants.includes(self)) {
      booksOf(legion).applicants.push(self);
      const news = { legion_id, ...identityOf(self) };
      tent.tellMembers(legion, (tell) =>
        tell(Protocol.S_2_C_NEWWORLD_APPLY_JOIN_LEGION_INFORM, news),
      );
    }
  });

  on(Protocol.C_2_S_NEWWORLD_AUTO_JOIN_LEGION, () => {
    const { self, realm } = tent;
    // Takes the first legion in the realm's order that would admit the lord at once; those that
    // would only note an application are passed over.
    const legion = realm.legions.find((one) => joinResultOf(self, one) === Result.SUCCESS);
    if (self && legion) {
      tent.admit(self, legion);
    } else {
      const result = Result.AUTO_JOIN_FAIL;
      send(Protocol.S_2_C_NEWWORLD_APPLY_JOIN_LEGION, { legion_id: 0, result });
    }
  });

  // Leaving. The client treats every answer as a confirmed departure, so a refusal sends the
  // present state instead.

  on(Protocol.C_2_S_NEWWORLD_QUIT_LEGION, () => {
    const { self } = tent;
    if (!self) return;
    if (self.legion && self.post !== Post.COMMANDER && !tent.realm.isWar) tent.dismiss(self, false);
    else tent.tellStanding(self);
  });

  on(Protocol.C_2_S_NEWWORLD_DISSOLVE_LEGION, () => {
    const { self, realm } = tent;
    const legion = tent.legionOf();
    if (!self || !legion || legion.members.length > 1 || realm.isWar) {
      if (self) tent.tellStanding(self);
      return;
    }
    legion.dismiss(self);
    tent.rest(self);
    // The legion must still be in the list here, since an index of -1 would make splice remove the
    // last legion instead.
    realm.legions.splice(realm.legions.indexOf(legion), 1);
    // Shares are keyed by legion, and simulated legions look through them for a foe's cities, so a
    // dissolved legion must not stay there.
    for (const city of realm.cities.values()) city.shares.delete(legion);
    send(Protocol.S_2_C_NEWWORLD_DISSOLVE_LEGION, { result: 0 });
    realm.rehouse(self);
  });
});
