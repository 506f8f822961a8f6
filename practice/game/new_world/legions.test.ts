/*
 * Plays the legion features from end to end: a test sends requests through the client's
 * connection, lets them settle, and compares the answers, the client's cached role and the
 * server's realm. Each test enters the realm anew and gets the same set of helpers for it. Where a
 * situation would take long to reach by requests, the tests write to the legion or its books
 * directly, and then send the request whose rule they check.
 */
import '@/cache/role/roleModels';
import { joinPractice } from '@test/joinPractice';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { PeerList } from '@/cache/connection/PeerList';
import { JOIN_LEGIOM as Answer, LEGION_MEMBER_TYPE as Post } from '@/core/enum/LegionEnum';
import { CountryWarStateEnum as State } from '@/core/enum/NewWorldEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { screen } from '@/engine';
import { Connection, type Values } from '@/network/Connection';
import { Protocol, type RequestId } from '@/network/protocol/Protocol';
import { fillStaticData } from '@/static_data/fillStaticData';
import type { Feature, Service } from '../feature';
import { booksOf } from './LegionBooks';
import duties from './legionDuties.feature';
import life from './legionLife.feature';
import members from './legionMembers.feature';
import legions from './legions.feature';
import { enter as enterRealm, realmOf } from './Realm';

/**
 * The client's view, shared by the tests in this file. Expectations on it show what the answers
 * have told the client, while those on self, realm and booksOf look at the server's side.
 */
const { role } = Account.get();
/**
 * A wish without demands on level or power. With auto_apply 0 the legion is not open, so lords can
 * only apply to it. Tests override single fields of it.
 */
const WISH = {
  ...{ level_limit: 0, power_limit: 0, auto_apply: 0, flag: 3 },
  ...{ name: '燕赵豪杰', declare_content: '来' },
};

beforeAll(() => {
  fillStaticData();
  screen.root.addComponent(UpdateManager);
});
beforeEach(() => {
  vi.spyOn(UIManager.instance, 'showHyperText').mockReturnValue(undefined);
});

/** Enters the new world on the eve of a war, without a legion. */
function enter() {
  let service: Service | undefined;
  // A feature that only keeps the service it is given, because realmOf and enterRealm need the
  // same service as the features under test. It has to run within joinPractice, before the service
  // is used below.
  const listen: Feature = (_player, own) => {
    service = own;
  };
  const practice = joinPractice([listen, legions, members, duties, life], true);
  const { player } = practice;
  // The role outlives a single test, so the state left by the previous one is cleared before the
  // identity of the new player is filled in.
  role.resetVars();
  const realm = realmOf(player, service!);
  const self = enterRealm(player, service!);
  // The role and the peer list take the id, name, country and server of the warlord, so that
  // client and server mean the same lord.
  Object.assign(role, { accId: player.id, accName: player.name, countryId: self.country });
  vi.spyOn(PeerList.get(), 'serverName', 'get').mockReturnValue(self.server.name);
  vi.spyOn(PeerList.get(), 'serverId', 'get').mockReturnValue(self.server.id);
  // The spy still calls the real method, so the answers go on to the client while they are
  // recorded.
  const answered = vi.spyOn(practice.server, 'answer');
  /** Sends a request, and returns all answers. */
  const act = <Message extends object>(
    id: RequestId<Message>,
    ...values: Values<NoInfer<Message>>
  ) => {
    // Drops the answers to earlier requests. The returned function reads the record only when it
    // is called, so it must be used before the next act, which clears the record again.
    answered.mockClear();
    Connection.get().send(id, ...values);
    practice.settle();
    return (answer: number) =>
      answered.mock.calls.filter(([id]) => id === answer).map(([, values]) => values);
  };
  const found = (values = {}) => act(Protocol.C_2_S_NEWWORLD_CREATE_LEGION, { ...WISH, ...values });
  // Simulated lords without a legion; the check on send leaves out the player. Tests use them as
  // recruits, applicants and heirs.
  const strangers = realm.warlords.filter(({ legion, send }) => !legion && !send);
  return { ...practice, act, found, realm, self, strangers };
}

test('a legion is founded for gold under a name of its own, and ends with its last member', () => {
  const { act, found, player, realm, self, strangers } = enter();
  const gold = player.goods.get(Kind.GOLD);
  // A name already taken and one that is blank after trimming are both refused, and the unchanged
  // gold shows that a refusal is free.
  for (const name of [realm.legions[0].name, ' ']) found({ name });
  expect([role.newWorld.hasLegion, player.goods.get(Kind.GOLD)]).toEqual([false, gold]);
  found();
  expect(role.legion.legionDetailInfo).toMatchObject({ legion_name: WISH.name, flag: WISH.flag });
  expect([role.legion.isLeader, player.goods.get(Kind.GOLD)]).toEqual([true, gold - 200]);

  const legion = self.legion!;
  // With a second member the legion cannot be dissolved; once he is dismissed, the same request
  // succeeds.
  legion.enroll(strangers[0]);
  act(Protocol.C_2_S_NEWWORLD_DISSOLVE_LEGION);
  expect(role.newWorld.hasLegion).toBe(true);
  legion.dismiss(strangers[0]);
  act(Protocol.C_2_S_NEWWORLD_DISSOLVE_LEGION);
  expect([role.newWorld.hasLegion, realm.legions.includes(legion)]).toEqual([false, false]);
  // The name is free again, but the rest that follows a dissolution still forbids a new founding.
  found();
  expect(role.newWorld.hasLegion).toBe(false);
});

test('a legion takes its countrymen by its limits, or after a question', () => {
  const { act, realm, self } = enter();
  const foreign = realm.legions.find(({ country }) => country !== self.country)!;
  const own = realm.legions.filter(({ country }) => country === self.country);
  const open = own.find(({ isOpen }) => isOpen)!;
  const closed = own.find(({ isOpen }) => !isOpen)!;
  const apply = ({ id: legion_id }: { id: number }) => {
    const answers = act(Protocol.C_2_S_NEWWORLD_APPLY_JOIN_LEGION, { legion_id });
    return answers(Protocol.S_2_C_NEWWORLD_APPLY_JOIN_LEGION)[0];
  };
  expect(apply(foreign)).toMatchObject({ result: Answer.NOT_MEET_LEGION });
  expect(apply(closed)).toMatchObject({ result: Answer.APPLE_SUC });
  // A limit beyond the lord's power gives NOT_MEET1; with the limit back at 0, the same
  // application succeeds at once.
  booksOf(open).powerLimit = 1e9;
  expect(apply(open)).toMatchObject({ result: Answer.NOT_MEET1 });
  booksOf(open).powerLimit = 0;
  expect(apply(open)).toMatchObject({ result: Answer.SUCCESS });
  // Joining the open legion has also withdrawn the application that was waiting at the closed one.
  expect([role.newWorld.myLegionId, booksOf(closed).applicants]).toEqual([open.id, []]);
  expect(role.newWorld.myCityId).toBe(open.city);
  act(Protocol.C_2_S_NEWWORLD_QUIT_LEGION);
  expect([role.newWorld.hasLegion, apply(open)]).toMatchObject([
    false,
    { result: Answer.NOT_MEET2 },
  ]);
});

test('an applicant is taken once, and not by who has come too late', () => {
  const { act, found, realm, self, strangers } = enter();
  found();
  const legion = self.legion!;
  const [first, second, third] = strangers;
  const approve = ({ id: acc_id, server }: typeof first) => {
    const request = { acc_id, server_id: server.id, is_confirm: 1 };
    const answers = act(Protocol.C_2_S_NEWWORLD_APPROVE_JOIN_LEGION, request);
    return answers(Protocol.S_2_C_NEWWORLD_APPROVE_JOIN_LEGION)[0];
  };
  // Only the first two are listed as applicants. The second then joins another legion and the
  // third leaves the realm, so each approval meets a different refusal, and the list must still
  // end up empty.
  booksOf(legion).applicants.push(first, second);
  expect(approve(first)).toMatchObject({ result: Answer.SUCCESS });
  expect(approve(first)).toMatchObject({ result: Answer.ALREADY_JOIN });
  realm.legions[0].enroll(second);
  expect(approve(second)).toMatchObject({ result: Answer.ALREADY_JOIN });
  realm.leave(third);
  expect(approve(third)).toMatchObject({ result: Answer.NOTIN_NEWWORLD });
  expect([legion.members, booksOf(legion).applicants]).toEqual([[self, first], []]);
});

test('a commander names deputies and hands over, and takes both back the same way', () => {
  const { act, found, self, strangers } = enter();
  found();
  const legion = self.legion!;
  const [heir] = strangers;
  legion.enroll(heir);
  const request = { member_id: heir.id };
  // The same request names a deputy and, sent again, makes him a normal member.
  const posts = [0, 1].map(() => {
    act(Protocol.C_2_S_NEWWORLD_NOMINATE_SUB_LEGION_COMMANDER, request);
    return heir.post;
  });
  expect(posts).toEqual([Post.DEPUTY_COMMANDER, Post.NORMAL]);
  // Naming an heir works as a switch too: the first request sets him, the second clears him, and
  // the third sets him for the handover below.
  const heirs = [0, 1, 2].map(() => {
    act(Protocol.C_2_S_NEWWORLD_HANDOVER_COMMANDER, request);
    return booksOf(legion).heir?.warlord.id;
  });
  expect(heirs).toEqual([heir.id, undefined, heir.id]);
  // One millisecond past the time of the handover; the next request then finds the heir in
  // command.
  vi.setSystemTime(booksOf(legion).heir!.at + 1);
  act(Protocol.C_2_S_NEWWORLD_LEGIONMATE_INFO);
  expect([heir.post, role.legion.isLeader]).toEqual([Post.COMMANDER, false]);
  // The former commander has lost his rights.
  act(Protocol.C_2_S_NEWWORLD_ELIMINATE_FROM_LEGION, request);
  expect(legion.members).toContain(heir);
});

test('members report for duty once a day, and the legion grows by what they bring', () => {
  const { act, found, player, self } = enter();
  found();
  const legion = self.legion!;
  const silver = player.goods.get(Kind.COIN);
  const sign = () =>
    act(Protocol.C_2_S_NEWWORLD_SIGNIN)(Protocol.S_2_C_NEWWORLD_SIGN_IN)[0] as { money: number };
  const { money } = sign();
  expect(sign()).toMatchObject({ sign_in: 0 });
  expect([money > 0, player.goods.get(Kind.COIN)]).toEqual([true, silver + money]);
  expect(booksOf(legion).fund).toBe(self.contribute);

  const raise = () => act(Protocol.C_2_S_NEWWORLD_UPGRADE_TECHNOLOGY, { tech_id: 35 });
  // The fund is set by hand to make the outcome exact: after both requests nothing is left of the
  // 2000, the level is 2 and the room 32.
  booksOf(legion).fund = 2000;
  raise();
  raise();
  expect([legion.level, booksOf(legion).fund, booksOf(legion).room]).toEqual([2, 0, 32]);
});

test('an advert draws only lords who meet the demands on new members', () => {
  vi.useFakeTimers();
  const { act, found, self } = enter();
  const membersAfterAdvert = () => {
    act(Protocol.C_2_S_NEWWORLD_RECRUITMENT_TALENTS);
    vi.advanceTimersByTime(20_000);
    return self.legion!.members.length;
  };
  // The legion is open, but nobody reaches a power of 1e9, so the founder stays alone and no
  // application is noted. Without that limit, the next advert brings three lords, which makes four
  // members.
  found({ power_limit: 1e9, auto_apply: 1 });
  expect([membersAfterAdvert(), booksOf(self.legion!).applicants]).toEqual([1, []]);
  act(Protocol.C_2_S_NEWWORLD_LEGION_EDIT_LIMIT, { ...WISH, auto_apply: 1 });
  expect(membersAfterAdvert()).toBe(4);
  vi.useRealTimers();
});

test('lords live on in their legions, and a commander answers an application', () => {
  vi.useFakeTimers();
  const { act, player, settle, realm, self } = enter();
  const closed = realm.legions.find(({ isOpen, country }) => !isOpen && country === self.country)!;
  // Holds the realm in a war, during which the application stays unanswered. After the state is
  // restored, another 20 seconds bring the admission and one mail.
  const war = vi.spyOn(realm, 'state', 'get').mockReturnValue(State.COUNTRY_WAR_FIGHT);
  act(Protocol.C_2_S_NEWWORLD_APPLY_JOIN_LEGION, { legion_id: closed.id });
  vi.advanceTimersByTime(20_000);
  expect(self.legion, 'during a war').toBeNull();
  war.mockRestore();
  vi.advanceTimersByTime(20_000);
  settle();
  expect([role.newWorld.myLegionId, player.mailbox.mails]).toMatchObject([closed.id, [{}]]);
  // Each entry adds the closed legion's fund to a legion's member count, so that a change in
  // either can show.
  const former = realm.legions.map(({ members }) => members.length + booksOf(closed).fund);
  // One hour in 60 steps of a minute, each with a request, so that the realm gets the chance to
  // live on in between.
  for (let minute = 0; minute < 60; minute++) {
    vi.advanceTimersByTime(60_000);
    act(Protocol.C_2_S_KEEP_ALIVE);
  }
  expect(realm.legions.map(({ members }) => members.length + booksOf(closed).fund)).not.toEqual(
    former,
  );
  vi.useRealTimers();
});
