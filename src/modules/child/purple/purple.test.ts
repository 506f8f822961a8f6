/*
 * Plays the purple line through its screens against a practice server and checks both sides. The
 * function begin sets up the child on the server, and look loads it into the client; a test then
 * opens a view, taps its nodes and answers the questions with agree. Results are read from the
 * server's child and goods, from the client's child, and from the requests, toasts and open views.
 * Changes made directly on the server's child need a call of look before the client can be
 * expected to know them.
 */
import { openFamilyStage } from '@test/familyStage';
import { tap } from '@test/scene';
import { openView, question, settle } from '@test/testStage';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHILD_PURPLE_TRAIN_TYPE as Drill, CHILD_SECTION as Section } from '@/core/enum/ChildEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { MAX_FREE_TIMES, PURPLE_ATTRIBUTE, PURPLE_GROWTH } from '@/rules/purpleChild';
import { getText } from '@/utils/getText';
import { PurpleLine } from '../../../../practice/game/child/PurpleLine';
import { purpleSkills, weaponsFor } from '../../../../practice/game/child/skills';
import { makeTalents, noTalents } from '../../../../practice/game/child/talents';

const { MAX_PURPLE_TRAIN_TIMES: ALL_DRILLS } = CommonConfig;
/** Number of the child on the purple line. */
const POS = 1;
/** Skill before the purple line. */
const RED_SKILL = 133;

/**
 * The tests share this stage, so gold spent in one is missing in the next. Compare with an amount
 * read in the same test, not with a fixed one.
 */
let stage: Awaited<ReturnType<typeof openFamilyStage>>;

beforeAll(async () => {
  stage = await openFamilyStage();
  // The drill screen picks its leaders from the client's list of generals, so that list has to be
  // loaded before the first test.
  Connection.get().send(Protocol.C_2_S_ALLGENERAL_INFO);
  stage.settle();
});
afterEach(() => UIManager.instance.hideAll());
afterAll(() => vi.restoreAllMocks());

/** Child on the server, and on the client. */
const pupil = () => stage.player.children[POS - 1];
/**
 * Looked up at every call, so that a test reads the state after the latest answer.
 */
const child = () => stage.role.child.getChildByPos(POS)!;

/** Loads the child anew. */
function look(): void {
  const link = Connection.get();
  link.send(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_INFO, { pos: POS });
  link.send(Protocol.C_2_S_PURPLE_CHILD_POLITICS_INFO, { pos: POS });
  stage.settle();
  // Drops the requests of the setup, so that a test counts only what its own taps send.
  stage.server.requests.length = 0;
}

/** Sets the number of drills and their gains. */
function begin(drills: number, talents = noTalents()): void {
  const one = pupil();
  one.life.skill = RED_SKILL;
  // A new line also drops the skills and the waiting time that an earlier test left on this child.
  Object.assign(one, { stage: Section.THIRTEEN, purple: new PurpleLine() });
  one.life.talents.purple = talents;
  one.purple!.drills = drills;
  look();
}
/** Agrees to a number of questions. */
async function agree(times: number): Promise<void> {
  for (let said = 0; said < times; said++) {
    // The next question may open only after pending promises have run. If none is open by then,
    // the line below throws and the test fails, so the number of questions is checked as well.
    await settle();
    question()!.onConfirm();
  }
  await settle();
}

test('a drill that costs more and brings nothing is asked for three times, and no ends it at any time', async () => {
  // Puts growths and attributes at their limits, so that a drill has nothing left to raise.
  const all = makeTalents((talent) =>
    talent.endsWith('Increase') ? PURPLE_GROWTH : PURPLE_ATTRIBUTE,
  );
  // The free drills are used up, so the next one costs gold.
  begin(MAX_FREE_TIMES, all);
  const { node } = await openView(ViewModule.CHILD_PURPLE_TRAIN_VIEW, child(), Drill.STRENGTH);
  await stage.pass(0.5);
  const drill = node.find('leftBar/btnDoGuide')!;
  // Agrees 0, 1 and 2 times before the refusal, which thus falls on the first, the second and the
  // third question in turn.
  for (const yes of [0, 1, 2]) {
    tap(drill);
    await agree(yes);
    question()!.onCancel();
    await stage.pass(1);
  }
  expect(stage.count(Protocol.C_2_S_PURPLE_CHILD_POLITICS_DRILL)).toBe(0);
  // The price comes from the label, so the last check proves that the player pays exactly what the
  // screen shows.
  const price = Number(node.find('leftBar/costs/goldLb')!.getComponent(Label)!.text);
  const gold = stage.player.goods.get(Kind.GOLD);
  tap(drill);
  await agree(3);
  await stage.pass(1);
  // No fourth question may follow the three.
  expect(question()).toBeNull();
  expect(pupil().purple!.drills).toBe(MAX_FREE_TIMES + 1);
  expect(stage.player.goods.get(Kind.GOLD)).toBe(gold - price);
});

test('after its last drill a child digs for a skill, and leaves with that and a weapon', async () => {
  // One drill short of the full number, so that the drill below is the last.
  begin(ALL_DRILLS - 1);
  const { node: garden } = await openView(ViewModule.CHILD_PURPLE_VIEW, child());
  const drills = await openView(ViewModule.CHILD_PURPLE_TRAIN_VIEW, child(), Drill.LEADER);
  await stage.pass(0.5);
  tap(drills.node.find('leftBar/btnDoGuide')!);
  await agree(2);
  await stage.pass(1);
  // The drill view closes by itself after the last drill, while the garden below stays open for
  // the next steps.
  expect(drills.isValid).toBe(false);

  const leave = garden.find('leftBar/btnOutTeacher')!;
  // No skill is learnt yet, so this tap leads through a question to the digging view instead of
  // the weapons.
  tap(leave);
  await stage.pass(1);
  await agree(1);
  const dig = UIManager.instance.getView(ViewModule.CHILD_PURPLE_DIG_VIEW)!;
  const [{ skillId }] = purpleSkills(stage.player);
  // Hands over the skill on the server directly, in place of a real dig.
  pupil().purple!.skills.push(skillId);
  dig.disposeSelf();

  // The same button now finds a skill and opens the choice of weapons.
  tap(leave);
  await stage.pass(1);
  const choice = UIManager.instance.getView(ViewModule.CHILD_PURPLE_WEAPON_SELECT_VIEW)!;
  // Index 2 is the third weapon, the same place that is read from weaponsFor below; the two must
  // change together.
  tap(choice.node.find('bg/rightNode')!.children[2]);
  tap(choice.node.find('bg/btnSure')!);
  await agree(1);
  await stage.pass(1);
  const weaponId = weaponsFor(purpleSkills(stage.player)[0])[2];
  expect(child()).toMatchObject({ section: Section.FOURTEEN, skillId, weaponId });
  expect(choice.isValid).toBe(false);
});

test('a child that leaves shows its new skill, though the server tells only of the purple line', async () => {
  begin(ALL_DRILLS);
  const [skill] = purpleSkills(stage.player);
  pupil().purple!.skills.push(skill.skillId);
  const choice = await openView(ViewModule.CHILD_PURPLE_WEAPON_SELECT_VIEW, child(), [
    skill.skillId,
  ]);
  // Has to stand after begin, whose own loading of the child would otherwise use up the loss.
  stage.loseNext(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO);
  tap(choice.node.find('bg/btnSure')!);
  await agree(1);
  await stage.pass(1);
  // Stage and skill must be right although the general message about the child was lost.
  expect(child()).toMatchObject({ section: Section.FOURTEEN, skillId: skill.skillId });
  expect(UIManager.instance.getView(ViewModule.WON_VIEW)).not.toBeNull();
});

test('who is out can take another weapon when the first has been borne for a while, or for gold', async () => {
  begin(ALL_DRILLS);
  const [skill] = purpleSkills(stage.player);
  pupil().finishPurpleLine(skill.skillId, weaponsFor(skill)[0]);
  // The time is in milliseconds: 5,400,000 are 90 minutes. Ending this wait costs 20 gold below.
  pupil().purple!.restsUntil = Date.now() + 5_400_000;
  look();
  const { node } = await openView(ViewModule.CHILD_PURPLE_VIEW, child());
  const weapon = node.find('garden/weaponNode')!;
  await stage.pass(1);
  stage.toasts.length = 0;
  tap(weapon.find('icon')!);
  // During the wait a tap on the weapon gives only a hint.
  expect(stage.toasts).toEqual([getText('purple.child.tip.8')]);
  const gold = stage.player.goods.get(Kind.GOLD);
  // One less than the price of 20. Only the client's gold is changed, so the server's amount stays
  // as it was and can be put back afterwards.
  stage.role.gold = 19;
  tap(weapon.find('timeBar/reduceCdBtn')!);
  await agree(1);
  expect(stage.toasts).toContain(getText('politics.notgoal'));
  stage.role.gold = gold;
  tap(weapon.find('timeBar/reduceCdBtn')!);
  await agree(1);
  await stage.pass(1);
  expect(stage.player.goods.get(Kind.GOLD)).toBe(gold - 20);
  tap(weapon.find('icon')!);
  await stage.pass(1);
  const { CHILD_PURPLE_WEAPON_SELECT_VIEW: CHOICE } = ViewModule;
  expect(UIManager.instance.getView(CHOICE)).not.toBeNull();

  // Not every server lists the child's own skill.
  UIManager.instance.hide(CHOICE);
  // Takes the second and third skills, which leaves out the first, the child's own.
  const others = purpleSkills(stage.player).slice(1, 3);
  const choice = await openView(
    CHOICE,
    child(),
    others.map(({ skillId }) => skillId),
  );
  tap(choice.node.find('bg/rightNode')!.children[1]);
  tap(choice.node.find('bg/btnSure')!);
  await agree(1);
  await stage.pass(1);
  // The weapon must belong to the child's own skill even though the view was given only others.
  expect(child().weaponId).toBe(weaponsFor(skill)[1]);
});

// A dig needs 200 gold in hand even when it is free: with 199 both cases end in a toast, though in
// different words, and with 200 both go ahead. A searchNum of 0 makes the dig a paid one, which
// asks a question first; with 3 it starts at once.
test.each([
  ['free', 3, 199, 'politics.notgoal'],
  ['paid', 0, 199, 'hint.error5'],
])('a %s dig waits until there is gold for a paid one', async (_, searchNum, gold, words) => {
  begin(1);
  // Set on the client alone, like the gold below, because the hints are decided there before a
  // request is sent.
  child().purpleData!.searchNum = searchNum;
  const { node } = await openView(ViewModule.CHILD_PURPLE_DIG_VIEW, child());
  stage.role.gold = gold;
  stage.toasts.length = 0;
  tap(node.find('digBtn')!);
  expect(stage.toasts).toEqual([getText(words)]);
  stage.role.gold = gold + 1;
  tap(node.find('digBtn')!);
  if (searchNum === 0) {
    await agree(1);
  }
  // One request after two taps: the first tap sent nothing.
  expect(stage.count(Protocol.C_2_S_PURPLE_CHILD_DIG)).toBe(1);
});

test('what the server says to another child changes nothing here', async () => {
  begin(ALL_DRILLS);
  await openView(ViewModule.CHILD_PURPLE_VIEW, child());
  const { S_2_C_PURPLE_CHILD_CAN_SELECT_SKILLS: SKILLS } = Protocol;
  // The answer names child 2, while the garden shows child 1, so no choice of weapons may open.
  stage.server.answer(SKILLS, { pos: POS + 1, skillId: [803] });
  await settle();
  expect(UIManager.instance.getView(ViewModule.CHILD_PURPLE_WEAPON_SELECT_VIEW)).toBeNull();
});
