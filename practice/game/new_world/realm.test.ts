/*
 * Plays the new world through the client's own messages and checks that the realm and the client's
 * state agree. Each test enters a fresh practice, moves the clock with pass or vi.setSystemTime,
 * and then reads the realm, the player's warlord or the client's role. Where a test needs a
 * certain situation, it writes straight into cities and warlords instead of waiting for one. The
 * rules that hold at any moment of a season are gathered in checkSums, which several tests share.
 */
import { enterRealm } from '@test/enterRealm';
import { expect, test, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { Battlefield } from '../../battle/Battlefield';
import { capitalOf } from './City';
import entry from './entry.feature';
import { booksOf } from './LegionBooks';
import marches from './marches.feature';
import type { Realm } from './Realm';
import { neighboursOf } from './roads';
import war from './war.feature';

const { role } = Account.get();
/**
 * An hour of the realm's calendar lasts one real minute, so a DAY is 24 real minutes and a season
 * of 14 days takes 336 steps of HOUR.
 */
const HOUR = 60_000;
const DAY = 24 * HOUR;
/** A city at the edge of the map. */
const FAR = 304;
/** Points of a city, by its type. */
const SCORES: Readonly<Record<number, number>> = { 2: 800, 3: 600, 4: 300, 5: 450 };

const enter = () => enterRealm(entry, marches, war);
const sum = (values: Iterable<number>) => [...values].reduce((total, value) => total + value, 0);

/**
 * Rules that must hold whenever the realm has been brought up to date. Every fight won by one
 * country is lost by another, so both totals match. A city's shares add up to the points of its
 * type, and only legions of the country that holds it may have any.
 */
function checkSums({ cities, wars, warlords, record, legions }: Realm): void {
  const tallies = [1, 2, 3].map((country) => record.tallyOf(country));
  expect(sum(tallies.map(({ won }) => won))).toBe(sum(tallies.map(({ lost }) => lost)));
  const fallen = sum(tallies.map((tally) => tally.fallen));
  expect(sum(tallies.map(({ taken }) => taken))).toBeGreaterThanOrEqual(fallen);
  for (const { country, row, defence, shares } of cities.values()) {
    if (!row.canAttack) expect(country).toBe(row.country);
    expect(defence).toBeLessThanOrEqual(row.defend);
    if (shares.size) expect(sum(shares.values())).toBe(SCORES[row.cityType]);
    for (const legion of shares.keys()) expect(legion.country).toBe(country);
  }
  const standing = [...wars.values()].flatMap(({ troops }) => troops);
  const marching = warlords.filter((warlord) => warlord.march);
  // Each warlord either stands in one city or marches. The set finds somebody missing, the plain
  // count below finds somebody listed twice: with 10 warlords, one of them in two cities, the set
  // still has 10 but the lists hold 11.
  expect(new Set([...standing, ...marching]).size).toBe(warlords.length);
  expect(standing.length + marching.length).toBe(warlords.length);
  expect(sum(legions.map((legion) => legion.members.length))).toBeLessThan(warlords.length);
}

// The realm lives through 336 hours one by one, and the sums are checked once a day, at hour 12 of
// each 24. Every check also notes who holds which city as one string, so the size of the set tells
// how many different maps the 14 checks have seen.
test('a season goes by with wars in which cities change hands, and the next one begins anew', () => {
  const { realm } = enter();
  const holders = new Set<string>();
  let taken = 0;
  for (let hour = 0; hour < 14 * 24; hour++) {
    vi.setSystemTime(Date.now() + HOUR);
    realm.live();
    if (hour % 24 !== 12) continue;
    checkSums(realm);
    holders.add([...realm.cities.values()].map(({ country }) => country).join());
    taken += sum([1, 2, 3].map((country) => realm.record.tallyOf(country).taken));
  }
  expect(holders.size).toBeGreaterThan(8);
  expect(taken).toBeGreaterThan(100);
  // After the last step a new season has begun: each city is back with the country of its row, and
  // the calendar shows day 1.
  for (const { country, row } of realm.cities.values()) expect(country).toBe(row.country);
  expect(realm.calendar.hourAt(Date.now()).day).toBe(1);
});

test('nobody looks for weeks: only the last war is caught up with, and its end is told', () => {
  const { act, pass, realm } = enter();
  act(Protocol.C_2_S_NEWWORLD_GET_CITIES_LIST, {});
  // 40 days are 960 real minutes, more than two seasons, and a single call of live has to cover
  // them all. The client has asked for the cities before, so it has a list that can be out of
  // date.
  vi.setSystemTime(Date.now() + 40 * DAY);
  const start = performance.now();
  realm.live();
  expect(performance.now() - start).toBeLessThan(1000);
  checkSums(realm);
  pass(0);
  for (const { id, country } of realm.cities.values()) {
    expect(role.newWorld.getCityInfo(id)?.countryId).toBe(country);
  }
});

test('a troop marches on, beats who is there, storms the wall and takes the city', () => {
  const { act, realm, self, player, pass } = enter();
  const { newWorld } = role;
  // A neighbouring city of another country is needed, since the march must have a road and the
  // wall must be hostile.
  const war = neighboursOf(self.place)
    .map((id) => realm.wars.get(id)!)
    .find((one) => one.city.country !== self.country)!;
  const { city } = war;
  const foe = realm.warlords.find(({ country, level }) => country === city.country && level < 230)!;
  // Sends everybody but the player's troop to a far city. The loop runs over a copy, because
  // stationing a troop elsewhere takes it out of the list.
  const clear = () => {
    for (const one of [...war.troops]) if (one !== self) realm.station(one, FAR);
  };

  act(Protocol.C_2_S_NEWWORLD_MOVE_TO_CITY, { to_city_id: city.id });
  expect(newWorld.isMarching).toBe(true);
  // A siege is counted only when the wall is really attacked. The same message is therefore sent
  // in three situations that must refuse it: on the march, with a defender present, and right
  // after a fight.
  act(Protocol.C_2_S_NEWWORLD_ATTACK_WALL, {});
  expect(player.deeds.ever('siege'), 'on his way').toBe(0);
  pass(self.march!.end - Date.now());
  expect([newWorld.isMarching, newWorld.curCityId]).toEqual([false, city.id]);

  clear();
  realm.station(foe, city.id);
  // The city may have changed hands or gained protection during the march, so its state is set
  // anew. With one life left the foe is sure to be driven home by the next defeat.
  Object.assign(city, { country: foe.country, protectedUntil: 0 });
  foe.life = 1;
  act(Protocol.C_2_S_NEWWORLD_ATTACK_WALL, {});
  expect(player.deeds.ever('siege'), 'past its defenders').toBe(0);
  act(Protocol.C_2_S_NEWWORLD_REFRESH_TEAM, {});
  expect(newWorld.battlePlayerAry.map(({ name }) => name)).toEqual([foe.name]);
  act(Protocol.C_2_S_NEWWORLD_ATTACK_ENEMY_TEAM, { battle_index: foe.id });
  expect(self.memories[0]).toMatchObject({ name: foe.name, is_win: 1, is_atk: 1 });
  expect(foe.place, 'beaten too often').toBe(realm.homeOf(foe));

  // The wall is left with as much defence as the warlord has levels, which one attack brings down.
  // So only the missing rest can be the reason why nothing happens here.
  city.defence = self.level;
  act(Protocol.C_2_S_NEWWORLD_ATTACK_WALL, {});
  expect(player.deeds.ever('siege'), 'without a rest').toBe(0);
  pass(5000);
  // Other troops may have moved in during the five seconds of rest, and a single defender would
  // block the wall again.
  clear();
  Object.assign(city, { country: foe.country, protectedUntil: 0, defence: self.level });
  const { taken } = realm.record.tallyOf(self.country);
  act(Protocol.C_2_S_NEWWORLD_ATTACK_WALL, {});
  expect(newWorld.getCityInfo(city.id)?.countryId).toBe(self.country);
  expect(realm.record.tallyOf(self.country).taken).toBe(taken + 1);
  expect(newWorld.curIntegral).toBe(self.score);
  checkSums(realm);

  pass(realm.calendar.warAt(Date.now()).end - Date.now() + HOUR);
  expect(newWorld.curCityId, 'after the war').toBe(realm.homeOf(self));

  const isOther = ({ country, id }: typeof city) =>
    country === self.country && id !== realm.homeOf(self);
  const home = [...realm.cities.values()].find(isOther)!.id;
  // Home follows the legion: once it settles in another city of the country, its member is moved
  // there without a march.
  realm.settle(self.legion!, home);
  pass(0);
  expect(newWorld.curCityId, 'with his legion').toBe(home);
});

test('troops attack as much harder as the map promises for the conquests of their country', () => {
  const { act, pass, realm, self } = enter();
  const fight = vi.spyOn(Battlefield.prototype, 'fight');
  const tally = realm.record.tallyOf(self.country);
  const foe = realm.warlords.find(({ country }) => country !== self.country)!;
  // The same two warlords fight twice, with 0 and with 5000 points for the country's conquests.
  // Only the attack bonus of the first army is compared, and its difference must be 0.08, whatever
  // other bonuses he has.
  const [plain, proud] = [0, 5000].map((cityScore) => {
    tally.cityScore = cityScore;
    realm.wars.get(self.place)!.fight(self, foe, Date.now());
    return fight.mock.lastCall![0].effects.get(EFFECT_TYPE.ALL_ATTACK_PERCENT)!;
  });
  expect(proud - plain).toBeCloseTo(0.08);

  role.countryId = self.country;
  act(Protocol.C_2_S_NEWWORLD_COUNTRY_SCORE_INFO, {});
  const { record } = realm;
  // The first value is read while the tally still holds 5000 points. The loop then waits in steps
  // of 15 seconds until the realm starts a new record, where the bonus has to be gone.
  const buffs = [role.newWorld.ownBuff > 0];
  while (realm.record === record) pass(HOUR / 4);
  expect([...buffs, role.newWorld.ownBuff > 0], 'in the next war').toEqual([true, false]);
});

test('a march whose answer the link has cut off goes on, and is told when the player is back', () => {
  const { act, lose, logIn, settle, realm, self, pass } = enter();
  const { newWorld } = role;
  const target = neighboursOf(self.place)[0];
  // The order reaches the realm but its answer is lost, so the warlord marches while the client
  // believes that he stands still. Only the question after the login puts this right.
  lose(() => Connection.get().send(Protocol.C_2_S_NEWWORLD_MOVE_TO_CITY, { to_city_id: target }));
  expect(newWorld.isMarching).toBe(false);

  pass(2000);
  logIn();
  settle();
  act(Protocol.C_2_S_NEWWORLD_REQUEST_PLAYER_MOVE_STATUS, {});
  expect(newWorld.isMarching).toBe(true);
  const { end } = self.march!;
  // Repeating the order for the same target must keep the old time of arrival, or an impatient
  // player would delay himself.
  act(Protocol.C_2_S_NEWWORLD_MOVE_TO_CITY, { to_city_id: target });
  expect(self.march!.end, 'not anew').toBe(end);
  pass(end - Date.now());
  expect([newWorld.curCityId, self.place]).toEqual([target, target]);

  act(Protocol.C_2_S_NEWWORLD_MOVE_TO_CITY, { to_city_id: realm.homeOf(self) });
  act(Protocol.C_2_S_NEWWORLD_CANCEL_MOVE, {});
  expect([newWorld.isMarching, newWorld.curCityId]).toEqual([false, target]);
});

test('the end of a war is told before the troops go home, which closes the battlefield', () => {
  const { pass, realm, self } = enter();
  const { S_2_C_NEWWORLD_COUNTRY_WAR_STATUS: END, S_2_C_NEWWORLD_PLAYER_MOVE_STATUS: HOME } =
    Protocol;
  pass(realm.calendar.warAt(Date.now()).end - Date.now() - 1000);
  // One second before the end the troop is put outside its home, so that there is a way home to be
  // told about.
  realm.station(self, neighboursOf(realm.homeOf(self))[0]);
  const news: string[] = [];
  Connection.get().on(END, () => news.push('the end'), 'test.end');
  Connection.get().on(HOME, () => news.push('home'), 'test.home');
  while (realm.isWar) pass(1000);
  expect(news.slice(0, 2)).toEqual(['the end', 'home']);
});

test('a beaten troop recovers where no enemy is, and its player hears of it', () => {
  const { act, pass, realm, self } = enter();
  realm.station(self, capitalOf(self.country));
  self.life = 0;
  act(Protocol.C_2_S_NEWWORLD_REQUEST_PLAYER_MOVE_STATUS, {});
  expect(role.newWorld.curlife).toBe(0);
  // Recovery comes with time, so 12 seconds go by in steps of three. The capital of his own
  // country is the place without enemies.
  for (let turn = 0; turn < 4; turn++) pass(3000);
  expect(role.newWorld.curlife).toBeGreaterThan(0);
});

test('who has come home rests, and nobody sets out in the middle of a war', () => {
  const { ask, pass, realm, self, player } = enter();
  const setOut = () => ask(Protocol.C_2_S_NEWWORLD_ENTER, {}).get(Protocol.S_2_C_NEWWORLD_ENTER);
  const comeHome = () => {
    ask(Protocol.C_2_S_NEWWORLD_RETURN_OLD_WORLD, {});
    return !player.isAbroad;
  };
  // Members of a legion can't go home. After his dismissal he can, and his open applications to
  // other legions vanish with him.
  expect(comeHome(), 'out of a legion').toBe(false);
  self.legion?.dismiss(self);
  const { applicants } = booksOf(realm.legions[0]);
  applicants.push(self);
  expect(comeHome()).toBe(true);
  expect(applicants, 'his applications').toEqual([]);
  // Three minutes are more than the two that suffice as a rest at the end of this test, so the
  // refusal that follows is due to the war alone.
  pass(3 * 60_000);
  expect(setOut()).toMatchObject({ enter_status: 5 });
  pass(realm.calendar.warAt(Date.now()).end + HOUR - Date.now());
  expect(setOut()).toMatchObject({ enter_status: 3, city_id: 101, legion_id: 1 });
  expect(comeHome()).toBe(true);
  expect(setOut()).toMatchObject({ enter_status: 5 });
  pass(2 * 60_000);
  expect(setOut()).toMatchObject({ enter_status: 3 });
});
