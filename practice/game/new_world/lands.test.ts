/*
 * Plays scenes on the lands of the new world and checks them from both sides. What other lords do
 * is called directly on realm.lands or on a land, while the player acts through protocol messages,
 * whose answers come back from ask. Some scenes also compare the realm with role, the client's own
 * record, because the two can differ while the link is cut. Time matters throughout: a land's end
 * is set relative to DEFENDED before an attack, and the clock is moved to let a harvest fall due.
 */
import { enterRealm } from '@test/enterRealm';
import { expect, test, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { DEFENDED, PRICE_OF_VIGOUR } from '@/rules/lands';
import { endOf } from '../time';
import entry from './entry.feature';
import type { Land } from './Land';
import lands from './lands.feature';

const { role } = Account.get();

/** Enters the new world, with a lord of another country and functions for requests. */
function enter() {
  const practice = enterRealm(entry, lands);
  const { realm, self, ask } = practice;
  // The assertion hides a failed search: if no land fits, the result is undefined and the scene
  // breaks at its first use.
  const find = (fits: (land: Land) => unknown) => realm.lands.all.find(fits)!;
  const addressOf = ({ page, row }: Land) => ({ index: page, ident: row.ident });
  const { S_2_C_NEWWORLD_OCCUPY_MINE, S_2_C_NEWWORLD_FORCE_OCCUPY_MINE } = Protocol;
  return {
    ...practice,
    free: find((land) => !land.owner && !land.isSmall),
    foreign: find((land) => land.owner && !land.isSmall && land.country !== self.country),
    foe: realm.warlords.find((one) => one.country !== self.country && !realm.lands.of(one))!,
    addressOf,
    // With occupy 1 the player asks to be the land's owner, with 0 to work there under somebody
    // else.
    occupy: (land: Land, occupy: number) =>
      ask(Protocol.C_2_S_NEWWORLD_OCCUPY_MINE, { ...addressOf(land), occupy }).get(
        S_2_C_NEWWORLD_OCCUPY_MINE,
      ),
    force: (land: Land) =>
      ask(Protocol.C_2_S_NEWWORLD_FORCE_OCCUPY_MINE, addressOf(land)).get(
        S_2_C_NEWWORLD_FORCE_OCCUPY_MINE,
      ),
  };
}

test('a land that somebody else has taken first stays his', () => {
  const { realm, self, free, foe, occupy } = enter();
  realm.lands.take(free, foe);
  expect(occupy(free, 1)).toMatchObject({ result: 1, occupy_num: 2 });
  const friend = realm.warlords.find(
    (one) => one !== self && one.country === self.country && !realm.lands.of(one),
  )!;
  // The friend takes over with the end that the land already has. Being of the same country
  // doesn't open the owner's place, so 1 is still refused, while 0 makes the player the second
  // worker.
  free.take(friend, free.end);
  expect(occupy(free, 1), 'he wanted to be its owner').toMatchObject({ result: 1 });
  expect(occupy(free, 0)).toMatchObject({ result: 0, res_pos: 2, occupy_num: 1 });
  expect(free.workers).toEqual([friend, self]);
});

test('whoever drives others away has to rest, unless he pays for it once', () => {
  const { player, foreign, force, ask, self } = enter();
  foreign.end = endOf(2 * DEFENDED);
  expect(force(foreign), 'too early').toMatchObject({ result: 1, report_id: '', attack_time: 0 });
  // A minute less than DEFENDED is left now, so the attack that was refused at twice DEFENDED goes
  // through.
  foreign.end = endOf(DEFENDED - 60);
  const { report_id, attack_time } = force(foreign) as { report_id: string; attack_time: number };
  expect(report_id).not.toBe('');
  // The answer counts in seconds, Date.now() in milliseconds.
  expect(attack_time * 1000).toBeGreaterThan(Date.now());
  // Holds for either outcome of the fight: a winner works on a land that now belongs to his
  // country, a loser finds both sides false.
  expect(foreign.workers.includes(self)).toBe(foreign.country === self.country);

  const gold = player.goods.get(Kind.GOLD);
  const hasten = () => ask(Protocol.C_2_S_NEWWORLD_GOLD_RESET_OCCUPY_MINE_CD, {});
  hasten();
  // The second request comes when the rest has already been bought off, so the price is taken
  // once.
  hasten();
  expect(player.goods.get(Kind.GOLD)).toBe(gold - PRICE_OF_VIGOUR);
});

test('a land that was won while the link was cut is told as soon as the player is back', () => {
  const { foreign, lose, logIn, settle, act, addressOf, self, pass } = enter();
  foreign.end = endOf(DEFENDED - 60);
  // The land's owner has no army.
  foreign.owner?.player.formations.clear();
  const attack = () =>
    Connection.get().send(Protocol.C_2_S_NEWWORLD_FORCE_OCCUPY_MINE, addressOf(foreign));
  lose(attack);
  // The realm already counts the player as owner, but his client hasn't heard of it.
  expect([foreign.owner, role.newWorld.lands.hasLand]).toEqual([self, false]);
  pass(1000);
  logIn();
  settle();
  act(Protocol.C_2_S_NEWWORLD_REQUEST_PERSONAL_RESOURCE_INFO, {});
  expect(role.newWorld.lands.hasLand).toBe(true);
});

test('while a lord is away others plunder his land; he reads of it, and his harvest waits for him', () => {
  const { realm, player, self, free, foe, occupy, logIn, settle } = enter();
  occupy(free, 1);
  // Taken before the visits, as the measure for what they cost.
  const whole = free.harvestFor(self);
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  const visits = [1, 2, 3, 4, 5].map(() => realm.lands.plunder(free, foe));
  const lost = visits.reduce((sum, { food }) => sum + food, 0);
  const letters = player.mailbox.mails.slice(-visits.length);
  // The pattern wants the land's name first and the report's id somewhere after it, even across
  // line breaks.
  expect(letters.map(({ content }) => content)).toEqual(
    visits.map(({ reportId }) => expect.stringMatching(`${free.row.name}[^]*${reportId}`)),
  );
  expect(free.harvestFor(self).food).toBe(whole.food - lost);

  const { end } = free;
  // The sum below counts just the five visits, so the land is protected for the rest of its time.
  free.protectedUntil = end;
  const food = player.goods.get(Kind.FOOD);
  // One hour after the land's end, in milliseconds.
  vi.setSystemTime(end + 3_600_000);
  logIn();
  settle();
  expect(player.goods.get(Kind.FOOD)).toBe(food + whole.food - lost);
  expect(role.newWorld.lands.hasLand).toBe(false);
});

test('who helps a friend on his land reads of its loss, without a fight to watch', () => {
  const { realm, player, self, free, foe } = enter();
  const friend = realm.warlords.find((one) => !one.send && one.country === self.country)!;
  realm.lands.take(free, friend);
  realm.lands.follow(free, self);
  realm.lands.force(free, foe);
  const letter = player.mailbox.mails.at(-1)?.content;
  expect(letter).toContain(free.row.name);
  expect(letter).not.toContain('event:');
});

test('a small land is the one that he looks at, and in peace', () => {
  const { realm, self, ask, addressOf, force } = enter();
  const [, land] = realm.lands.free;
  // The next request carries no address: the land looked at here is the one it means.
  ask(Protocol.C_2_S_NEWWORLD_GET_MINE_OWNER_INFO, addressOf(land));
  ask(Protocol.C_2_S_NEWWORLD_OCCUPY_SINGLE_MINE, {});
  expect(realm.lands.of(self)).toBe(land);
  const again = ask(Protocol.C_2_S_NEWWORLD_OCCUPY_SINGLE_MINE, {});
  expect(again.get(Protocol.S_2_C_NEWWORLD_OCCUPY_SINGLE_MINE)).toMatchObject({ end_time: 0 });
  const other = realm.lands.all.find(
    ({ isSmall, country }) => isSmall && country !== self.country,
  )!;
  // So little time left would open a large land to attack; a small one still yields no report.
  other.end = endOf(60);
  expect(force(other)).toMatchObject({ report_id: '' });
});
