/*
 * Taps buttons on the screens of the purple line and checks which request goes out. The openers
 * call raise, which feeds the client made-up server answers, and then open a view on the child
 * they produce. The table at the end joins a button's name, an opener and the name of the expected
 * message.
 */
import { findDeep, role, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { openView } from '@test/testStage';
import type { ChildData } from '@/cache/child/ChildData';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHILD_PURPLE_TRAIN_TYPE as Drill, CHILD_SECTION as Section } from '@/core/enum/ChildEnum';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralSchoolChild } from '@/network/protocol/ProtocolChild';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';

const POS = 1;
/** A skill of the purple line, and the first of its weapons. */
const [SKILL, WEAPON] = [803, 2];
const { MAX_PURPLE_TRAIN_TIMES: ALL_DRILLS } = CommonConfig;

/** Puts the player's only child on the purple line or behind it. */
function raise(stage: Section, drills: number, rest = 0): ChildData {
  role.gold = 1e5;
  role.countryId = COUNTRY_TYPE.SHU;
  // Only a child past the line bears a weapon; in the other stages the id is 0.
  const weaponId = stage === Section.FOURTEEN ? WEAPON : 0;
  const child = { name: '阿斗', pos: POS, sex: 1, stage, skillId: SKILL, weaponId };
  server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO, {
    child: Object.assign(new GeneralSchoolChild(), child),
  });
  // The rest counts from the server's present time: 0 is over at once, while 9999 leaves a wait
  // for reduceCdBtn to shorten.
  const weaponCd = KeepAlive.instance.serverUTCTime + rest;
  const line = { pos: POS, stage, weaponId, weaponCd, skillId: [SKILL] };
  const times = { trainNum: drills, trainTotalNum: drills, searchNum: 0 };
  server.answer(Protocol.S_2_C_PURPLE_CHILD_POLITICS_INFO, { ...line, ...times });
  return role.child.getChildByPos(POS)!;
}

const openGarden =
  (...state: Parameters<typeof raise>) =>
  async (): Promise<Node> =>
    (await openView(ViewModule.CHILD_PURPLE_VIEW, raise(...state))).node;

async function openDrill(): Promise<Node> {
  const child = raise(Section.THIRTEEN, 1);
  const herbs = { snowLotus: 99, ganoderma: 99, polygonumMultiflorum: 99 };
  server.answer(Protocol.S_2_C_RESOURCES_INFO, herbs);
  // A drill needs a general to lead it, and drillMasters passes only those of sufficient quality
  // with a suitable skill.
  const master = Object.assign(new GeneralInfo(), { id: 509, level: 50, quality_type: 4 });
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals: [master] });
  const view = await openView(ViewModule.CHILD_PURPLE_TRAIN_VIEW, child, Drill.STRENGTH);
  clock.run(1, 0.1);
  return view.node;
}

const openDig = async () =>
  (await openView(ViewModule.CHILD_PURPLE_DIG_VIEW, raise(Section.THIRTEEN, 1))).node;

/** Opens the choice of weapons with the second one selected. */
const openWeapons = (stage: Section) => async (): Promise<Node> => {
  const child = raise(stage, ALL_DRILLS);
  const { node } = await openView(ViewModule.CHILD_PURPLE_WEAPON_SELECT_VIEW, child, [SKILL]);
  // In stage fourteen the child already bears the first weapon, so the second one makes a real
  // change.
  tap(findDeep(node, 'rightNode')!.children[1]);
  return node;
};

// One button can stand for several actions. In outStateOf, stage thirteen with all drills done
// means OUT, the same stage after 1 drill means STOP, and stage fourteen means RESET, whatever the
// number of drills. The request of btnSure depends on the stage too.
testButtons([
  ['btnDoGuide', openDrill, 'C_2_S_PURPLE_CHILD_POLITICS_DRILL'],
  ['digBtn', openDig, 'C_2_S_PURPLE_CHILD_DIG'],
  [
    'btnOutTeacher',
    openGarden(Section.THIRTEEN, ALL_DRILLS),
    'C_2_S_PURPLE_CHILD_CAN_SELECT_SKILLS',
  ],
  ['btnOutTeacher', openGarden(Section.THIRTEEN, 1), 'C_2_S_GENERAL_SCHOOL_CHILD_REBUILD_STOP'],
  ['btnOutTeacher', openGarden(Section.FOURTEEN, ALL_DRILLS), 'C_2_S_GENERAL_SCHOOL_CHILD_REBUILD'],
  [
    'reduceCdBtn',
    openGarden(Section.FOURTEEN, ALL_DRILLS, 9999),
    'C_2_S_PURPLE_CHILDREN_REDUCE_CD',
  ],
  ['btnSure', openWeapons(Section.THIRTEEN), 'C_2_S_PURPLE_CHILD_SELECT_SKILL'],
  ['btnSure', openWeapons(Section.FOURTEEN), 'C_2_S_PURPLE_CHILDREN_CHANGE_WEAPON'],
]);
