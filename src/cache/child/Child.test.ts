/*
 * Drives the player's children through a fake server: `load` and `tell` hand over records,
 * `server.answer` gives other answers, and each test then reads `role.child`, the recorded
 * requests or the arrays `events`, `toasts` and `opened`. These arrays, the server and the role's
 * state are renewed before each test. As `emit` is replaced by a recorder, events reach no
 * listener, except in the test of a lost link, which restores it. A child comes into view by
 * `tell`, not by `load`, and many expectations depend on that difference.
 */
import '@/cache/role/roleModels';
import { GameServer } from '@test/gameServer';
import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { EquipmentData } from '@/cache/equipment/EquipmentData';
import { CommonConfig } from '@/core/config/CommonConfig';
import {
  CHILD_PANEL_TYPE as Panel,
  CHILD_SECTION as Section,
  CHILD_SEX_TYPE as Sex,
} from '@/core/enum/ChildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { REQUIREMENT_TYPE as Value } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { screen } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralSchoolChild } from '@/network/protocol/ProtocolChild';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { fillStaticData } from '@/static_data/fillStaticData';
import { GeneralData } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { ChildData } from './ChildData';

/**
 * The same role serves all tests, so `resetVars` has to clear what the one before has left in it.
 */
const { role } = Account.get();
let server: GameServer;
let events: [event: string, payload: unknown][];
let toasts: string[];
let opened: unknown[][];

beforeAll(() => {
  fillStaticData();
  screen.root.addComponent(UpdateManager);
});
beforeEach(() => {
  // Must come before the new spies: it also takes back those that single tests put on the role's
  // generals, equipment and warehouse.
  vi.restoreAllMocks();
  [events, toasts, opened] = [[], [], []];
  server = new GameServer();
  role.resetVars();
  // Records the event and swallows it. The listeners of the cache itself, such as those for
  // `RELOGIN_SUCCESS`, do not run either while this stands.
  vi.spyOn(EventCenter.instance, 'emit').mockImplementation((event, payload) => {
    events.push([event, payload]);
  });
  vi.spyOn(UIManager.instance, 'showHyperText').mockImplementation((text) => {
    // A toast may come as a list of pieces, whose texts are joined. `Object` lets a piece that is
    // no object pass: its missing text becomes an empty string in the join.
    toasts.push(typeof text === 'string' ? text : text.map((piece) => Object(piece).text).join(''));
  });
  vi.spyOn(UIManager.instance, 'open').mockImplementation((...view) => {
    opened.push(view);
  });
});

/**
 * Without a `birthTime` in `fields` the record counts as born. `fields` is applied last, so it
 * wins over the other arguments.
 */
const make = (pos: number, stage: Section, fields: Partial<GeneralSchoolChild> = {}) =>
  Object.assign(new GeneralSchoolChild(), { pos, stage, ...fields });
/**
 * Updates the children but selects none, and emits no `CHILD_DATA_CHANGED`.
 */
const load = (...childs: GeneralSchoolChild[]) =>
  server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILDREN_INFO, { childs });
/**
 * Selects the child as well, since the answer for a single child runs through
 * `requestChildDataChanged`. Call it last for the child that should be in view.
 */
const tell = (child: GeneralSchoolChild) =>
  server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO, { child });
/**
 * Returns the very object that the cache holds, so a test sees later changes in it. The `!` hides
 * a missing child until its first use.
 */
const childAt = (pos: number): ChildData => role.child.getChildByPos(pos)!;
const payloads = (wanted: EventEnum) =>
  events.filter(([event]) => event === wanted).map(([, payload]) => payload);

describe('children', () => {
  const { DAY, CHILD_TRAIN_RANK1: FIRST, CHILD_TRAIN_RANK2: ALL } = CommonConfig;

  // Days are rounded up: exactly `DAY` seconds are still 1 day, and one second more makes 2.
  test.each([
    [1, 1],
    [DAY, 1],
    [DAY + 1, 2],
  ])('who is born in %i seconds is announced for %i days, and not there yet', (birthTime, days) => {
    load(make(1, Section.ZERO, { birthTime }));
    expect(payloads(EventEnum.CONFIDANT_HINT_PREGANT)).toEqual([days]);
    // A record with a `birthTime` of 1 or more only sets the due time; no child is stored for it.
    expect(role.child.childDataArr).toEqual([]);
    expect(role.child).toMatchObject({ isWifePregnant: true, hasNewborn: false });
    // Each list resets the due time to 0 first, which ends the pregnancy. The child is now stored
    // at stage `ZERO`, and a stage up to `ONE` counts as newborn.
    load(make(1, Section.ZERO));
    expect(role.child).toMatchObject({ isWifePregnant: false, hasNewborn: true });
    load(make(1, Section.TWO));
    expect(role.child.hasNewborn).toBe(false);
  });

  test('the trainings of the stages at school add up', () => {
    const { THREE, FOUR, FIVE } = Section;
    // The stage doubles as the position, so that the three records are three children and do not
    // overwrite each other.
    load(...[THREE, FOUR, FIVE].map((stage) => make(stage, stage, { trainNum: 5 })));
    const counts = role.child.childDataArr.map(({ trainProgress }) => trainProgress);
    // The server counts anew in each stage. The 5 stays 5 at `THREE`, is added to `FIRST` at
    // `FOUR`, and gives way to the full `ALL` at `FIVE`.
    expect(counts).toEqual([5, FIRST + 5, ALL]);
    expect(payloads(EventEnum.CHILD_DATA_CHANGED)).toEqual([]);
  });

  test('grown ones have more to tell', () => {
    // The stages lie at the limits: `NINE` asks for nothing, `TWELVE` for its city only, and
    // `THIRTEEN` for both, city first.
    load(make(1, Section.NINE), make(2, Section.TWELVE), make(3, Section.THIRTEEN));
    const { C_2_S_GENERAL_SCHOOL_CHILD_CITY_INFO: city, C_2_S_PURPLE_CHILD_POLITICS_INFO: purple } =
      Protocol;
    expect(server.requests).toEqual([
      [city, { pos: 2 }],
      [city, { pos: 3 }],
      [purple, { pos: 3 }],
    ]);
  });

  test('a new record keeps the child itself, and what its city has told', () => {
    load(make(1, Section.ELEVEN), make(2, Section.SEVEN));
    const child = childAt(1);
    server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_STATUS, {
      pos: 1,
      cityId: 3,
      quarter: 4,
      useOneKey: 0,
    });
    // This record says nothing of a city, so taking it over must leave the city, the quarter and
    // the base count alone.
    tell(make(1, Section.ELEVEN, { name: '阿斗' }));
    // Identity matters, not just equal fields: whoever holds the child sees the new record without
    // asking again.
    expect(childAt(1)).toBe(child);
    // The status carries no base count; the 120 is looked up by the quality of city 3.
    expect(child).toMatchObject({ name: '阿斗', selectedCityId: 3, quarter: 4, baseCount: 120 });
    expect(role.child.curChildInfo).toBe(child);
    expect(payloads(EventEnum.CHILD_DATA_CHANGED)).toEqual([child]);
  });

  test('who awakes is asked for its events, but not during a run, which ends with another child', () => {
    load(make(1, Section.SEVEN), make(2, Section.SEVEN));
    const offers = () => server.sent(Protocol.C_2_S_GENERAL_SCHOOL_AWAKE_INFO).length;
    // Stage `SEVEN` lies in the awakening range, from `SEVEN` to before `NINE`, so the record is
    // followed by a request for events.
    tell(make(1, Section.SEVEN));
    expect(offers()).toBe(1);
    // While a run is on, a new record of the same child neither asks for events nor ends the run.
    role.child.isAutoAwake = true;
    tell(make(1, Section.SEVEN));
    expect([offers(), payloads(EventEnum.CHILD_STOP_AUTO_AWAKE).length]).toEqual([1, 0]);
    // Another position stops the run before the flag is tested, so this one record brings both the
    // stop event and a second request.
    tell(make(2, Section.SEVEN));
    expect([offers(), payloads(EventEnum.CHILD_STOP_AUTO_AWAKE).length]).toEqual([2, 1]);
  });
});

test('after a lost link the selected child is loaded again, no lessons are old, and no run goes on', () => {
  load(make(1, Section.SEVEN), make(2, Section.TWO));
  server.answer(Protocol.S_2_C_GENERAL_SCHOOL_PROJECT_INFO, { pos: 2, tainNum: 1 });
  // The real `emit` is needed from here on, because the cache reacts to the two login events
  // through its listeners.
  vi.mocked(EventCenter.instance.emit).mockRestore();
  const stopped = vi.fn();
  EventCenter.instance.on(EventEnum.CHILD_STOP_AUTO_AWAKE, stopped, 'test');
  const reconnect = () => {
    // Drops the requests made by the records before, so that only those caused by the login are
    // counted.
    server.requests.length = 0;
    EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
    EventCenter.instance.emit(EventEnum.ROLE_LOAD);
    return server.sent(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_INFO);
  };
  // Only `load` has run, so no child is selected to be asked for, and there is no run to stop.
  expect([reconnect(), stopped.mock.calls.length]).toEqual([[], 0]);
  tell(make(1, Section.SEVEN));
  role.child.isAutoAwake = true;
  expect(reconnect()).toEqual([{ pos: 1 }]);
  expect([role.child.isAutoAwake, stopped.mock.calls.length]).toEqual([false, 1]);
  // A login drops the lessons of children other than the selected one, and child 2 has never been
  // selected.
  expect(role.child.getProjectByPos(2)).toBeUndefined();
});

// The quarter matters only at stage `ELEVEN`: 7 still shows the city, while 8 leads to the choice
// of a skill.
test.each([
  [Section.TWO, 0, Panel.SECTION_INFO],
  [Section.FIVE, 0, Panel.CHOOSE_SKILL],
  [Section.SEVEN, 0, Panel.AWAKE_PANEL],
  [Section.EIGHT, 0, Panel.AWAKE_FINISH],
  [Section.TEN, 0, Panel.CHILD_CITY],
  [Section.ELEVEN, 7, Panel.CHILD_CITY],
  [Section.ELEVEN, 8, Panel.RED_CHILD_SELECT_SKILL],
  [Section.FOURTEEN, 0, Panel.CHILD_INFO],
])('at stage %i in quarter %i the school shows panel %i', (section, quarter, type) => {
  const child = Object.assign(new ChildData(), { section, quarter });
  role.child.showChildPanelBySection(child);
  // One panel exactly is expected, as the lengths must agree, but further fields such as
  // `panelType` may be there.
  expect(payloads(EventEnum.CHILD_SCHOOL_SHOW_PANEL)).toMatchObject([{ type, data: child }]);
});

test('a newborn is shown, then named; its general goes by the same name', () => {
  load(make(1, Section.ZERO, { sex: Sex.FEMALE, generalId: 0 }));
  const child = childAt(1);
  // The first call moves the child from `ZERO` to `ONE` itself, which is why the same call shows
  // another panel the second time.
  role.child.showChildPanelBySection(child);
  role.child.showChildPanelBySection(child);
  expect(payloads(EventEnum.CHILD_SCHOOL_SHOW_PANEL)).toEqual([
    { type: Panel.CHILD_BORN },
    { type: Panel.SECTION_INFO, data: child },
  ]);
  expect(child.headFile).toContain('General/SJ004');

  // A later list of all children may still contain the old stage.
  load(make(1, Section.ZERO));
  // The child is below stage `TWO`, so its first name goes out as a creation, not as a renaming.
  role.child.sendChangeName(1, '阿斗');
  const create = { pos: 1, name: '阿斗' };
  server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CREATE, { ...create, ret: 1 });
  // A `ret` other than 0 leaves the name empty and gives one toast.
  expect([child.name, toasts]).toEqual(['', [getText('child.hint.text1')]]);
  server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CREATE, { ...create, ret: 0 });
  // The accepted name lifts the child to stage `TWO`. That makes the next `sendChangeName` a
  // renaming.
  expect(child).toMatchObject({ name: '阿斗', section: Section.TWO });
  role.child.sendChangeName(1, '公嗣');
  // This answer carries no name; the cache takes the one it remembered from the request.
  server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_RENAME, { pos: 1, ret: 0 });
  expect(child.name).toBe('公嗣');
  expect(server.requests.map(([id]) => id)).toEqual([
    Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CREATE,
    Protocol.C_2_S_GENERAL_SCHOOL_CHILD_RENAME,
  ]);
});

test('answers go to the child that they name, and change the screens of the one in view alone', () => {
  const [DAUGHTER, SON] = [1, 2];
  load(make(DAUGHTER, Section.TWO, { teacherId: 14 }), make(SON, Section.TWO, { teacherId: 27 }));
  // Puts the son in view, so the answers for the daughter below concern a child out of view.
  tell(make(SON, Section.TWO, { teacherId: 27 }));
  // `tell` and `load` leave requests and events behind, which would spoil the exact comparisons
  // below.
  server.requests.length = 0;
  events.length = 0;
  server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_HEAD, { pos: DAUGHTER, ident: 833, stage: 2 });
  // The teacher chosen earlier, 14, is sent now that the looks are settled. For a child in view a
  // request for its record and a panel would follow.
  expect(server.requests).toEqual([
    [Protocol.C_2_S_GENERAL_SCHOOL_CHILD_TEACHER, { pos: DAUGHTER, teacherId: 14 }],
  ]);
  expect(events).toEqual([]);
  server.answer(Protocol.S_2_C_GENERAL_SCHOOL_PROJECT_INFO, { pos: DAUGHTER, teacherId: 5 });
  expect([DAUGHTER, SON].map((pos) => childAt(pos).teacherId)).toEqual([5, 27]);
  server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_CHOOSE, { pos: DAUGHTER, cityId: 1 });
  // The daughter's city is recorded all the same; only the view stays closed. The same answer for
  // the son opens it.
  expect(opened).toEqual([]);
  server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_CHOOSE, { pos: SON, cityId: 1 });
  expect(opened).toEqual([[ViewModule.CHILD_CITY_VIEW]]);
  // A third child does not exist.
  const stranger = { pos: 3, cityId: 1, quarter: 2, teacherId: 5, ident: 833, skillId: 7 };
  // Answers for an unknown position must neither throw nor create a child.
  for (const id of [
    Protocol.S_2_C_GENERAL_SCHOOL_CHILD_HEAD,
    Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_CHOOSE,
    Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL,
    Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER,
    Protocol.S_2_C_PURPLE_CHILDREN_REDUCE_CD,
  ]) {
    server.answer(id, stranger);
  }
  expect(role.child.childDataArr).toHaveLength(2);
});

describe('a city', () => {
  // The limits show at 1999 and 2000, which give 9 and 10 free digs, and at 2299 and 2300, which
  // give 10 and 11. A negative prosperity may give a negative total.
  test.each([
    [1999, 9, 3],
    [2000, 10, 4],
    [2299, 10, 5],
    [2300, 11, 5],
    [-250, -1, 0],
  ])('with prosperity %i has %i free and %i golden digs', (prosperity, free, golden) => {
    const child = Object.assign(new ChildData(), { baseCount: 300 });
    // The stored value includes the base count of 300: the first row stores 2299, the last one 50.
    child.affairMap.set(Value.FARM, prosperity + 300);
    const { TOTAL_TREASURE_TIME, TOTAL_GOLD_TREASURE_TIME, LEFT_TREASURE_TIME } = Value;
    const values = [TOTAL_TREASURE_TIME, TOTAL_GOLD_TREASURE_TIME].map((type) =>
      child.getAffairVal(type),
    );
    expect(values).toEqual([free, golden]);
    // Nothing has been dug yet, so what is left equals the total, but it stops at 0: the total of
    // -1 leaves 0.
    expect(child.getAffairVal(LEFT_TREASURE_TIME)).toBe(Math.max(0, free));
  });

  // Must equal the id that `CITY_ACHIEVEMENTS` maps to index 8, or the second achievement expected
  // below is missing.
  const LUO_YANG = 9;
  test('after eight quarters the child is home, and keeps what it has achieved', () => {
    load(make(1, Section.ELEVEN));
    // Brings the child into view; otherwise the quarters would pass without an event or a screen.
    tell(make(1, Section.ELEVEN));
    events.length = 0;
    const status = { pos: 1, cityId: LUO_YANG, quarter: 6, useOneKey: 0 };
    server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_STATUS, status);
    const [farm] = CommonConfig.CHILD_ACHIEVE_IDS;
    server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_EVENT, {
      pos: 1,
      events: [{ id: farm }],
    });
    const next = (quarter: number) =>
      server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER, { pos: 1, quarter });
    // Quarter 7 still belongs to the term and only announces itself; 8 ends it and opens the
    // school.
    next(7);
    expect(payloads(EventEnum.CHILD_NEXT_QUARTER)).toHaveLength(1);
    next(8);
    const child = childAt(1);
    expect(opened).toEqual([[ViewModule.CHILD_SCHOOL_VIEW, child]]);
    expect(child.selectedCityId).toBe(0);
    server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL, { pos: 1, skillId: 7 });
    // One achievement comes from the recorded event, the other from the city itself. The latter
    // shows that the city is remembered although `selectedCityId` is already 0.
    expect([...child.accomplishMap.keys()]).toEqual([farm, CommonConfig.CHILD_ACHIEVE_IDS[8]]);
    expect([child.quarter, child.eventMap.size]).toEqual([0, 0]);
  });
});

test('one child alone can have a rare skill, even while it studies anew', () => {
  // The expectations need 7 to lie outside the table from which the rare skill is taken.
  const [rare] = StaticData.instance.coexistJson.getAllSkillIds();
  const common = 7;
  load(
    make(1, Section.NINE, { skillId: rare }),
    make(2, Section.TWO, { oldSkillId: common }),
    make(3, Section.SIX, { skillId: common, oldSkillId: rare }),
  );
  const has = () => [rare, common].map((skill) => role.child.getHaveCoexistSkill(skill));
  tell(make(1, Section.NINE, { skillId: rare }));
  // Child 1 is in view and has the rare skill itself, so it is not barred, although child 3 still
  // keeps that skill as its old one.
  expect(has()).toEqual([false, false]);
  expect(role.child.getOtherHasSkill(common)).toBe(true);
  tell(make(2, Section.TWO, { oldSkillId: common }));
  // Seen from child 2, the rare skill is taken by the others. The common one is not barred,
  // although child 3 has it too.
  expect(has()).toEqual([true, false]);
  expect(role.child.getSkillSeriesBySkillid(0)).toBeUndefined();
});

test('what the purple line tells of another child is none of its business', () => {
  load(make(1, Section.THIRTEEN), make(2, Section.THIRTEEN));
  // The field is called `skillId` here but holds a list, which the child keeps as `skillIds`.
  const info = { pos: 1, stage: Section.THIRTEEN, weaponId: 0, skillId: [7], trainTotalNum: 3 };
  server.answer(Protocol.S_2_C_PURPLE_CHILD_POLITICS_INFO, info);
  expect(childAt(1).purpleData).toMatchObject({ skillIds: [7], trainTotalNum: 3 });
  expect(childAt(1).isPurpleState).toBe(true);
  expect(childAt(2).purpleData).toBeUndefined();
});

test('a general who is a child grows as it has learnt', () => {
  load(make(1, Section.SIX, { generalId: 703, leaderIncrease: 2.5, occupationId: 4 }));
  const general = new GeneralData();
  // Only the id is filled in, so the 2.5 and the 4 must come from the child with the same
  // `generalId`.
  general.updateNetInfo(Object.assign(new GeneralInfo(), { id: 703 }));
  expect([general.baseLeaderInc, general.occupationType]).toEqual([2.5, 4]);
});

// If the child is told first, the former general is noted until the new one arrives. A repeated
// child record has the same `generalId` as the stored one and must not overwrite that note; a
// repeated general must not bring the former back.
test.each(['child general', 'general child general', 'child child general'])(
  'a child that is another general takes the place of the former, in whatever order the server tells: %s',
  (news) => {
    const [former, next] = [706, 705];
    const tellGeneral = (id: number) =>
      server.answer(Protocol.S_2_C_GENERALINFOS, { res: 0, data: { ...new GeneralInfo(), id } });
    tellGeneral(former);
    load(make(1, Section.FOURTEEN, { generalId: former }));
    for (const one of news.split(' ')) {
      if (one === 'general') {
        tellGeneral(next);
      } else {
        tell(make(1, Section.TWELVE, { generalId: next }));
      }
    }
    expect([...role.general.generalList.keys()]).toEqual([next]);
  },
);

test('who begins anew needs a general to stand in, and room for what the child wears', () => {
  const generals = new Map([[703, new GeneralData()]]);
  vi.spyOn(role.general, 'generalList', 'get').mockReturnValue(generals);
  load(make(1, Section.SIX, { generalId: 703, name: '阿斗' }));
  const check = () => role.child.checkCanEducate(childAt(1));
  // `pop` removes the toast, so that each check is compared with its own reason. A single general
  // is refused before anything else is looked at.
  expect([check(), toasts.pop()]).toEqual([false, getText('child.hint.text4')]);
  generals.set(5, new GeneralData());
  expect(check()).toBe(true);
  role.general.inheritCellGenerals.set(703, 703);
  expect([check(), toasts.pop()]).toEqual([false, getText('generalAppoint.error.school')]);
  // This ban is tested before the room, so it would hide the result of the steps below.
  role.general.inheritCellGenerals.clear();
  const worn = new Map([[ITEM_TYPE.ITEM_WEAPON, new EquipmentData()]]);
  vi.spyOn(role.equipment, 'getEquipsByGeneralID').mockReturnValue(worn);
  const room = vi.spyOn(role, 'remainWareHouse', 'get').mockReturnValue(1);
  // One item is worn: a single free place is just enough, and none is too few.
  expect(check()).toBe(true);
  room.mockReturnValue(0);
  expect([check(), toasts.pop()]).toEqual([false, getText('child.hint.text5', '阿斗')]);
});
