/*
 * Plays the corps features from the client's side: requests go through the client's own connection
 * to a practice server, and the tests compare what the client's role then holds with the corps and
 * sieges on the server. Most tests start with enter(), which logs a player in and returns both
 * ends. Tests about time fake the clock and move it on by hand, usually with a keep-alive request
 * so that the game takes notice. The client's role is shared by all tests, so enter() has to reset
 * it first.
 */
import '@/cache/role/roleModels';
import { joinPractice } from '@test/joinPractice';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { OPERATION_TYPE } from '@/core/enum/BattleEnum';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { ChatMsgType } from '@/core/enum/ChatEnum';
import { CropsPositionEnum as Post, CropsStateEnum as State } from '@/core/enum/CropsEnum';
import { REWARD_GOODS_TYPE as Kind, MAIL_TYPE } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { screen } from '@/engine';
import { Connection, type ValuesOf } from '@/network/Connection';
import { Protocol, type RequestId } from '@/network/protocol/Protocol';
import { Protocol_C2S_CreateCrops } from '@/network/protocol/ProtocolCrops';
import { CORP_OPEN_STATE, openStateAt } from '@/rules/corpsBattle';
import { fillStaticData } from '@/static_data/fillStaticData';
import { memoryOf } from '../chat/chatLines';
import { dateAfter, seasonsPassed } from '../date';
import { Game } from '../Game';
import character from '../role/character.feature';
import { worldOf } from '../world/world';
import { corpsOf } from './CorpsHall';
import { warOf } from './CorpsWar';
import corps from './corps.feature';
import applications from './corpsApplications.feature';
import fights from './corpsFights.feature';
import life from './corpsLife.feature';
import members from './corpsMembers.feature';
import technology from './corpsTechnology.feature';
import war from './corpsWar.feature';

const { role } = Account.get();
const { CHAT_CROPS } = ChatMsgType;
/** Milliseconds of a year of the game. */
const YEAR = 4 * 24 * 60_000;

beforeAll(() => {
  fillStaticData();
  screen.root.addComponent(UpdateManager);
});
// Messages on the screen are silenced, as the tests look at data and not at windows.
beforeEach(() => {
  vi.spyOn(UIManager.instance, 'showHyperText').mockReturnValue(undefined);
});
// Done after each test, since a test that fails halfway would otherwise leave its faked clock to
// the next one.
afterEach(() => {
  vi.useRealTimers();
});

/**
 * Logs a player in with all corps features; a veteran starts as a member of a corps, a newcomer
 * without one. The role gets its id and corps state before the login, and the messages of the
 * login are settled before anything is returned, so a test begins with a client that is up to
 * date.
 */
function enter(isVeteran = false) {
  const practice = joinPractice(
    [character, corps, applications, members, technology, life, war, fights],
    isVeteran,
  );
  role.resetVars();
  const act = <Message extends object>(
    id: RequestId<Message>,
    values: ValuesOf<NoInfer<Message>>,
  ) => {
    // Settling right after sending lets a test check the outcome on the next line.
    Connection.get().send(id, values);
    practice.settle();
  };
  const { player } = practice;
  Object.assign(role, { accId: player.id });
  Object.assign(role.crops, { cropsId: player.info.corps_id, cropsState: player.info.corps_stat });
  practice.logIn();
  practice.settle();
  const hall = corpsOf(practice.lords());
  // A function rather than a value, so that each call looks up the chat as it is by then.
  const memory = () => memoryOf(practice.lords());
  return { ...practice, act, hall, memory };
}

/**
 * The declaration carries a tag that the server has to strip: '<img src=x>来' must arrive as '来'.
 */
const found = (crops_name: string) => ({
  ...new Protocol_C2S_CreateCrops(),
  crops_name,
  declare_content: '<img src=x>来',
});

test('the player sees all corps, and his own as its members do', () => {
  const { act, hall, player, settle } = enter(true);
  act(Protocol.C_2_S_LOAD_CROPS_INFO, {});
  const { crops } = role;
  expect(crops.cropsIdNameAry.map(({ crops_name }) => crops_name)).toEqual(
    hall.corps.map(({ name }) => name),
  );
  crops.requestMyCropsInfo();
  settle();
  act(Protocol.C_2_S_LOAD_CROPS_MEMBER_ID, {});
  // A simulated lord may just have joined the corps.
  const { length: current_num } = hall.corps.find(({ id }) => id === crops.cropsId)!.members;
  const { country_id } = player.info;
  // Compared with the hall's own numbers instead of fixed ones, because simulated lords may join
  // at any time.
  expect(crops.selfCropsInfo).toMatchObject({ country_id, current_num });
  expect([crops.positionId, crops.cropsMemberIdAry.length]).toEqual([
    Post.DEPUTY_LEADER,
    current_num,
  ]);
});

test('a corps is founded for its price under a name of its own, and ends with its last member', () => {
  const { act, hall, player } = enter();
  const { crops } = role;
  const [{ name: taken }] = hall.corps;
  player.goods.add(Kind.COIN, 100_000);
  // One name is taken, one is empty once trimmed, and one contains markup. None of them may cost
  // anything.
  for (const name of [taken, ' ', '<b>']) act(Protocol.C_2_S_CREATE_CROPS, found(name));
  // The player began with 3000 coins, so 103,000 means that nothing was paid. Founding then takes
  // 100,000 and leaves 3000 again.
  expect([crops.hasCrop, player.goods.get(Kind.COIN)]).toEqual([false, 103_000]);
  act(Protocol.C_2_S_CREATE_CROPS, found('桃园'));
  expect(crops.selfCropsInfo).toMatchObject({ crops_name: '桃园', declare_content: '来' });
  expect([crops.cropsState, crops.positionId, player.goods.get(Kind.COIN)]).toEqual([
    State.CROPS,
    Post.LEADER,
    3000,
  ]);

  // With a second member in the corps its leader cannot leave. Once that member is dismissed he is
  // alone, and his exit disbands the corps and frees its name.
  const second = player.corps!.enroll(hall.corps[0].members[3].player);
  act(Protocol.C_2_S_EXIT_CROPS, {});
  expect(crops.hasCrop).toBe(true);
  player.corps!.dismiss(second);
  act(Protocol.C_2_S_EXIT_CROPS, {});
  expect([crops.hasCrop, hall.isNameFree('桃园')]).toEqual([false, true]);
  // Someone who has just left a corps cannot apply to another straight away, so his state stays
  // NONE.
  act(Protocol.C_2_S_APPLY_JOIN_CROPS, { crops_id: hall.corps[3].id });
  expect(crops.cropsState).toBe(State.NONE);
});

test('an applicant waits for the leader, unless his corps takes whoever comes', () => {
  const { act, hall, player, lords } = enter();
  const { crops, corpBattle } = role;
  const [foreign] = hall.corps;
  const own = hall.corps.filter(({ country }) => country === player.info.country_id);
  // An auto value of '0,-1' marks a corps that takes whoever comes.
  const open = own.find(({ auto }) => auto === '0,-1')!;
  const apply = (crops_id: number) => {
    act(Protocol.C_2_S_APPLY_JOIN_CROPS, { crops_id });
    return crops.cropsState;
  };
  // The three requests run in order. The foreign corps refuses, the second puts him on its list,
  // and the third changes nothing because he is still waiting there. He has to withdraw before the
  // open corps can take him.
  expect([foreign.id, own[0].id, open.id].map(apply)).toEqual([
    State.NONE,
    State.APPLY,
    State.APPLY,
  ]);
  act(Protocol.C_2_S_APPLY_EXIT_CROPS, {});
  const war = warOf(lords());
  // Declared before he applies, so that there is a battle to hear of when he is admitted.
  war.declare(open, worldOf(lords()).find((area) => war.mayDeclare(open, area))!);
  expect([apply(open.id), crops.cropsId, crops.positionId]).toEqual([
    State.CROPS,
    open.id,
    Post.PU_TONG,
  ]);
  // The new member hears of his corps' battles at once.
  expect(corpBattle.isCalling).toBe(true);
});

test('an application is decided once, by who still has the right to', () => {
  const { act, player, server } = enter(true);
  const corps = player.corps!;
  // These three cover the three cases below: one is admitted, one has been dealt with elsewhere,
  // and one is refused by somebody without the right.
  const [first, second, third] = corps.applicants;
  const answered = vi.spyOn(server, 'answer');
  // Collects the ids of the applicants whose application the server has reported as ended, in the
  // order of its answers.
  const endsOf = () =>
    answered.mock.calls.flatMap(([id, values]) =>
      id === Protocol.S_2_C_APPLY_EXIT_CROPS ? [(values as { member_id: number }).member_id] : [],
    );
  act(Protocol.C_2_S_CONFIRM_APPLY, { acc_id: first.id });
  expect(first.corps).toBe(corps);
  // Another officer has decided first.
  corps.forget(second);
  act(Protocol.C_2_S_CONFIRM_APPLY, { acc_id: second.id });
  // Exactly one such report is expected: the admission of the first applicant must not produce
  // one, the late decision must.
  expect([second.corps, endsOf()]).toEqual([null, [second.id]]);
  // The post is lowered on the server alone, so the client still believes that it has the right.
  // The refusal must fail and bring it the true post.
  corps.find(player.id)!.post = Post.PU_TONG;
  act(Protocol.C_2_S_REFUSE_APPLY, { acc_id: third.id });
  expect([corps.applicants, role.crops.positionId]).toEqual([[third], Post.PU_TONG]);
});

test('of two who decide about an applicant at once, the second hears that it is done', () => {
  // Two officers are needed at once, so this test uses a game with several seats on one server
  // instead of enter().
  const game = new Game([corps, applications]);
  const [first, second, applicant] = game.seatsOn('1');
  const common = first.player.corps!;
  const { corps: other } = second.player;
  // The second player may already belong to a corps, and has to leave it before he is enrolled in
  // the first one's.
  other?.dismiss(other.find(second.player.id)!);
  common.enroll(second.player, Post.DEPUTY_LEADER);
  common.enlist(applicant.player);
  const { id: acc_id } = applicant.player;
  const { C_2_S_CONFIRM_APPLY, S_2_C_CONFIRM_APPLY, S_2_C_APPLY_EXIT_CROPS } = Protocol;
  // Each question names the answer it waits for: the first officer gets the confirmation, the
  // second the end of the application, both about the same applicant.
  const taken = first.deputy.ask(C_2_S_CONFIRM_APPLY, { acc_id }, S_2_C_CONFIRM_APPLY);
  const late = second.deputy.ask(C_2_S_CONFIRM_APPLY, { acc_id }, S_2_C_APPLY_EXIT_CROPS);
  expect([taken?.acc_id, late?.member_id, applicant.player.corps]).toEqual([
    acc_id,
    acc_id,
    common,
  ]);
  // Checks the list itself, as a double enrolment would not show in the applicant's own corps.
  expect(common.members.filter(({ player }) => player === applicant.player)).toHaveLength(1);
});

test('members fall by those above them, and rise by what they have given', () => {
  const { act, player } = enter(true);
  const corps = player.corps!;
  const own = corps.find(player.id)!;
  // The leader ranks above the player, who is a deputy, and the third member below him. So the
  // same request must fail for one and work for the other.
  const [leader, , weak] = corps.members;
  for (const { player: one } of [leader, weak]) {
    act(Protocol.C_2_S_FIRE_MEMBER, { member_id: one.id });
  }
  expect([leader.player.corps, weak.player.corps]).toEqual([corps, null]);
  const rise = () => {
    act(Protocol.C_2_S_ADVANCE_POSITION, { crops_id: corps.id, member_id: player.id });
    return own.post;
  };
  own.post = Post.WU_ZHAHNG;
  player.info.corps_contribute = 0;
  expect(rise()).toBe(Post.WU_ZHAHNG);
  player.info.corps_contribute = 10_000_000;
  // A lower number is a higher post. With ample contribution each request gains one post, from 5
  // to 1, and the sixth finds no higher one to give.
  expect([1, 2, 3, 4, 5, 6].map(rise)).toEqual([5, 4, 3, 2, 1, 1]);
  const ofPost = (post: Post) => corps.members.filter((one) => one.post === post).length;
  // The player's rise must neither unseat the leader nor leave two deputies.
  expect([ofPost(Post.LEADER), ofPost(Post.DEPUTY_LEADER)]).toEqual([1, 1]);
});

test('a leader gives his place to a member, who reads of it, and his corps is told with its new leader', () => {
  const { act, player, listen } = enter(true);
  const { crops } = role;
  const corps = player.corps!;
  const own = corps.find(player.id)!;
  // The heir is the present leader. He and the player swap roles by hand first, so that the player
  // has a leadership to hand over.
  const [{ player: heir }] = corps.members;
  corps.find(heir.id)!.post = Post.PU_TONG;
  own.post = Post.LEADER;
  crops.requestMyCropsInfo();
  act(Protocol.C_2_S_TRANSFER_CROPS_POSITION, { member_id: heir.id });
  expect([own.post, crops.selfCropsInfo?.crops_leader_name]).toEqual([Post.PU_TONG, heir.name]);
  // The letter is signed by the one who gave up the place, not by the new leader.
  expect(heir.mailbox.mails.at(-1)).toMatchObject({ sender: player.name });

  // Among the simulated lords, one of this id would be away.
  Object.assign(player, { id: 3 });
  const told = vi.fn();
  // Listening starts just before the request, so that the first call recorded is its answer.
  listen(told);
  act(Protocol.C_2_S_LOAD_CROPS_MEMBER_INFO_PER_PAGE, { crops_member_id_list: [player.id] });
  const record = expect.objectContaining({ acc_id: player.id, last_log_off_time: 0 });
  expect(told.mock.calls[0][1]).toMatchObject({ crops_member_info_list: [record] });
});

test('silver is given up to the limit of the day, gold counts for more, and studies rise', () => {
  const { act, player } = enter(true);
  const study = player.corps!.studies.get(31)!;
  const { level } = study;
  // The level is read at each call, because earlier gifts may have raised it.
  const give = (contribute_cost: number) =>
    act(Protocol.C_2_S_CONTRIBUTE, { tech_id: 31, tech_level: study.level, contribute_cost });
  const limit = 10 * player.level;
  const before = player.info.corps_contribute;
  // The gifts add up to the limit plus 200. At level 50, for example, the limit is 500 and the
  // gifts are 400, 200 and 100, of which 500 may count.
  for (const sum of [limit - 100, 200, 100]) give(sum);
  expect([player.info.corps_contribute - before, study.progress]).toEqual([limit, limit]);
  act(Protocol.C_2_S_PER_DAY_CONTRIBUTE, {});
  expect(role.crops.preDayMoneyContribute).toBe(limit);
  act(Protocol.C_2_S_GOLD_CONTRIBUTE, { tech_id: 31, contribute_cost: 1000 });
  expect(study.level).toBeGreaterThan(level);
  // Gold is not held back by the silver already given that day: 1000 gold add 150,000, which is
  // 150 for each.
  expect(player.info.corps_contribute - before).toBe(limit + 150_000);
});

test('life goes on in a corps: members speak and give, others knock at the door', () => {
  vi.useFakeTimers();
  const { act, player, memory } = enter(true);
  const corps = player.corps!;
  const given = () => [...corps.studies.values()].reduce((sum, { progress }) => sum + progress, 0);
  // Applicants and members are counted together, so that someone who is admitted in the meantime
  // does not lower the number.
  const [before, queue] = [given(), corps.applicants.length + corps.members.length];
  const said = new Set<string>();
  // Two hours pass in steps of a minute. The request lets the game act, and the time after it lets
  // lines that are spoken with a delay reach the chat.
  for (let minute = 0; minute < 120; minute++) {
    act(Protocol.C_2_S_KEEP_ALIVE, {});
    vi.advanceTimersByTime(60_000);
    for (const { channel, text } of memory()) if (channel === CHAT_CROPS) said.add(text);
  }
  expect(said.size).toBeGreaterThan(2);
  // A leftover brace or the word undefined would mean that a saying was posted with a gap not
  // filled in.
  expect([...said].filter((text) => /[{}]|undefined/.test(text))).toEqual([]);
  // The sum covers progress but not levels, so the test asks for a change rather than for growth.
  expect(given()).not.toBe(before);
  expect(corps.applicants.length + corps.members.length).toBeGreaterThan(queue);
});

test("a player's generals grow stronger at once with what other members give", () => {
  vi.useFakeTimers();
  const { act, player } = enter(true);
  // Reads the power that the client was told, not the server's. A general it has heard nothing of
  // counts as 0, which is why the first value is checked to be above 0.
  const power = () => role.general.generalForceMap.get(player.generals[0].id) ?? 0;
  const before = power();
  // With this much progress in every study, the next gift of any member is enough to raise one.
  for (const study of player.corps!.studies.values()) study.progress = 100_000_000;
  for (let minute = 0; minute < 30; minute++) {
    act(Protocol.C_2_S_KEEP_ALIVE, {});
    vi.advanceTimersByTime(60_000);
  }
  expect(before).toBeGreaterThan(0);
  expect(power()).toBeGreaterThan(before);
});

// The same corps admits an applicant of level 200 and turns down one of level 11. The titles tell
// a welcome from a refusal.
test.each([
  { level: 200, state: State.CROPS, title: /礼|铺盖|酒/ },
  { level: 11, state: State.NONE, title: /容后|奉还/ },
])('a leader whom nobody plays answers an applicant of level $level', ({ level, state, title }) => {
  vi.useFakeTimers();
  const { act, hall, player, settle } = enter();
  // The level of the applicant is set through his main city.
  player.buildings.set(BuildEnum.MAIN_CITY, level);
  const corps = hall.corps.find(
    ({ country, auto }) => country === player.info.country_id && auto === '60,5000',
  )!;
  act(Protocol.C_2_S_APPLY_JOIN_CROPS, { crops_id: corps.id });
  // The decision is not immediate: he is on the list first, and the answer has come after 15
  // seconds.
  expect(role.crops.cropsState).toBe(State.APPLY);
  vi.advanceTimersByTime(15_000);
  settle();
  expect(role.crops.cropsState).toBe(state);
  expect(player.mailbox.mails.at(-1)?.title).toMatch(title);
});

test('a battle is signed up for, and fought when autumn is over', () => {
  vi.useFakeTimers();
  const { act, player, settle, lords } = enter(true);
  const { corpBattle } = role;
  // Takes the first place on the client's list and the first battle there.
  const [[world_area_id, [battle]]] = corpBattle.corpBattles;
  const corps = player.corps!;
  // A battle that has not begun has the id 0, so it is looked up by place and minute instead.
  const siege = warOf(lords()).find(world_area_id, battle.minute)!;
  const place = { corp_id: corps.id, world_area_id, hour: battle.hour, minute: battle.minute };
  const decide = (op_type: OPERATION_TYPE) => {
    act(Protocol.C_2_S_REQUEST_JOIN_OR_QUIT_MUTI_BATTLE, { ...place, op_type });
    return siege.signedOf(corps).includes(player);
  };
  const { JOIN, QUIT } = OPERATION_TYPE;
  // A player who has just taken his name off has to wait before he signs up again.
  expect([JOIN, JOIN, QUIT, JOIN].map(decide)).toEqual([true, true, false, false]);
  vi.advanceTimersByTime(60_000);
  expect(decide(JOIN)).toBe(true);

  const letters = player.mailbox.mails.length;
  // A year of the game lasts 4 × 24 minutes, which is 96 minutes on the clock, so the coming
  // autumn is over by then.
  vi.advanceTimersByTime(YEAR);
  act(Protocol.C_2_S_KEEP_ALIVE, {});
  settle();
  expect(corpBattle.getBattleByCity(world_area_id)).toEqual([]);
  // Looks at the letters received since, wherever the report is among them, as others may have
  // arrived too.
  expect(player.mailbox.mails.slice(letters).map(({ content }) => content)).toContainEqual(
    expect.stringContaining('观看此战'),
  );
});

/** Lets time pass until an autumn evening, when battles are fought. */
function waitForEvening() {
  // Both must hold at once: the game's season and the hour on the clock, the same test that
  // CorpsWar.openDue makes.
  const isOpen = () =>
    openStateAt(dateAfter(seasonsPassed()).season, new Date().getHours()) ===
    CORP_OPEN_STATE.FIGHTING;
  // The caller must have faked the clock already. Steps of a minute are short against a season of
  // 24, so none is skipped.
  while (!isOpen()) vi.advanceTimersByTime(60_000);
}

/** Enters a battle against another corps on an autumn evening. */
function joinBattle() {
  vi.useFakeTimers();
  vi.spyOn(UIManager.instance, 'open').mockReturnValue(undefined);
  const practice = enter(true);
  const { act, settle, logIn, lords } = practice;
  const { corpBattle } = role;
  waitForEvening();
  // Wakes the game after the long wait, and the login then gives the client the list of battles as
  // it stands now.
  act(Protocol.C_2_S_KEEP_ALIVE, {});
  logIn();
  // A battle is declared for an autumn after the present season. From one autumn the next is four
  // seasons away, so a battle declared now comes due after one YEAR.
  vi.advanceTimersByTime(YEAR);
  act(Protocol.C_2_S_KEEP_ALIVE, {});
  // Pairs each battle with its place and keeps those with a defending corps; a place held by no
  // corps has the defender's id 0.
  const [areaId, battle] = [...corpBattle.corpBattles].flatMap(([id, battles]) =>
    battles.filter(({ defence_corp_id }) => defence_corp_id > 0).map((one) => [id, one] as const),
  )[0];
  // An id above 0 proves that the battle has begun, without which it could not be entered.
  expect(battle.battle_id).toBeGreaterThan(0);
  corpBattle.openView(battle.battle_id, areaId);
  settle();
  const siege = warOf(lords()).sieges.find(({ id }) => id === battle.battle_id)!;
  return { ...practice, areaId, battle, siege };
}

test('a champion who is beaten while he waits calls nobody to a duel any more', () => {
  const { siege, settle } = joinBattle();
  const field = siege.field!;
  // Checked every second until the end, because a champion can fall in between, while his
  // challenge is still open.
  while (!field.isOver) {
    vi.advanceTimersByTime(1000);
    settle();
    // Without a challenge the list is empty and the check below passes by itself.
    const champions = field.challenge ? [field.challenge.champion] : [];
    expect([...field.offense, ...field.defence]).toEqual(expect.arrayContaining(champions));
  }
});

test('on an autumn evening whoever comes sees the armies fight, inspires his own, and takes up duels', () => {
  const { act, player, settle, lords, areaId, battle, siege } = joinBattle();
  const { corpBattle } = role;
  const { hour, minute } = battle;
  const place = { corp_id: player.corps!.id, world_area_id: areaId, hour, minute };
  act(Protocol.C_2_S_REQUEST_JOIN_OR_QUIT_MUTI_BATTLE, { ...place, op_type: OPERATION_TYPE.QUIT });
  // Nobody can take his name off any more.
  expect(siege.signedOf(player.corps!)).toContain(player);
  // The player's corps may be on either side, so the list is chosen by the side that the client
  // sees itself on.
  const own = corpBattle.isOffense ? corpBattle.offenseMembers : corpBattle.defenceMembers;
  expect(own.map(({ attack_name }) => attack_name)).toContain(player.name);
  const merit = player.goods.get(Kind.MILITARY);
  const { battle_id } = battle;
  act(Protocol.C_2_S_REQUEST_MUTIL_BATTLE_INSPIRE, { battle_id, inspire_type: 1 });
  act(Protocol.C_2_S_REQUEST_MUTIL_BATTLE_INSPIRE, { battle_id, inspire_type: 1 });
  // Of the two requests just one counts: the attack rises to 1, and 500 merit are paid once.
  expect([siege.field?.find(player)?.attack, merit - player.goods.get(Kind.MILITARY)]).toEqual([
    1, 500,
  ]);

  const watch = vi.spyOn(role.battle, 'showBattleChallenge').mockReturnValue(undefined);
  const duellists = new Set<string>();
  // Runs until the siege leaves the war's list, with ten minutes as a bound so that a battle that
  // stalls fails the test instead of hanging it.
  for (let second = 0; second < 600 && warOf(lords()).sieges.includes(siege); second++) {
    vi.advanceTimersByTime(1000);
    settle();
    const { fight_round, atk_name, def_name } = corpBattle.challengeData!;
    if (fight_round > 0) duellists.add(atk_name).add(def_name);
    // The player offers himself every second while a duel is on, until the client has shown him
    // one; after that he just watches.
    if (fight_round > 0 && !watch.mock.lastCall)
      act(Protocol.C_2_S_TAKEUP_FIGHT_GENERAL, { battle_id });
  }
  expect(siege.field?.isOver).toBe(true);
  // One duel already adds two names, the champion's and his opponent's.
  expect(duellists.size).toBeGreaterThan(1);
  expect(watch).toHaveBeenCalled();
  // Only in such letters is a link one.
  expect(player.mailbox.mails.at(-1)).toMatchObject({
    type: MAIL_TYPE.MAIL_TYPE_BATTLE,
    content: expect.stringContaining('观看最后一战'),
  });
});
