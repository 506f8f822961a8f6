/*
 * Checks for a long row of buttons on the general pages that a tap sends the expected request. The
 * table at the end pairs a button's name and a request with an opener, a function that prepares
 * the role, opens a view and returns the node in which the button is looked for. Openers differ
 * mostly in what they feed in through `server.answer` or set on the role, since many buttons need
 * goods, a general or loaded details before they act. Several build on one another, and some are
 * factories that take the varying part as arguments.
 */
import { findDeep, opened, openTab, role, server, testButtons } from '@test/buttons';
import { LEADER, loadLeader, openGenerals, tellDrawings } from '@test/generals';
import { giveItem } from '@test/items';
import { tap } from '@test/scene';
import { openView, settle } from '@test/testStage';
import { vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { EquipmentData } from '@/cache/equipment/EquipmentData';
import { EventEnum } from '@/core/enum/EventEnum';
import { InsightStyleEnum } from '@/core/enum/GeneralEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { EQUIPMENT_LOCK_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, EditBox, type Node } from '@/engine';
import { GeneralListPanel } from '@/modules/general/com/GeneralListPanel';
import { showDetail } from '@/modules/general/equipment/showDetail';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { StaticData } from '@/static_data/StaticData';
import { DialogUtil } from '@/utils/DialogUtil';

/** 张苞, whom insight raises. */
const RISING = 20;

/**
 * `openGenerals` returns an opener and does not open anything itself, hence the second pair of
 * brackets. In the table it can stand without them.
 */
const openDrill = async () =>
  findDeep(await openGenerals(MOUDLE_TYPE.MOUDLE_GENERAL_DRILL)(), 'GeneralDrillInfoUI')!;

/** Opens the drill field with a free place. */
async function openFreePlace(): Promise<Node> {
  const drill = await openDrill();
  // The leader's dismissal is what frees the place, so the same button that replaces a training
  // with `openDrill` starts a new one here.
  server.answer(Protocol.S_2_C_DISMISSGENERAL_RES, { res: 0, general_id: LEADER });
  clock.run(0.5, 0.05);
  return drill;
}

/** The list of generals, whose last entry makes room for more. */
async function openList(): Promise<Node> {
  // Gold enough for the purchase.
  role.gold = 9999;
  const { prestigeConfig } = StaticData.instance;
  const office = prestigeConfig.official.find(({ ident }) => ident === 99);
  // Fixes the lord's office whatever his experience is, so that the number of generals he may have
  // does not depend on the test role.
  vi.spyOn(prestigeConfig, 'getOfficerByExp').mockReturnValue(office);
  return openGenerals(MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL)();
}

async function openRecruits(): Promise<Node> {
  const page = await openGenerals(MOUDLE_TYPE.MOUDLE_GENERAL_RECRUIT)();
  // This tap comes before the button for recruiting is tried. The row for `btnDown` uses the same
  // page without it.
  tap(findDeep(page, 'btn')!);
  return page;
}

async function openFeast(): Promise<Node> {
  const page = await openGenerals(MOUDLE_TYPE.MOUDLE_GENERAL_FEAST)();
  // Buns are the food lit at first, and 99 of them let the feast go ahead without another food
  // being offered.
  server.answer(Protocol.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO, { bun_num: 99 });
  const { id: general_id } = role.general.getGeneralById(GeneralListPanel.selGeneralId)!;
  // Without this answer the missing experience stays unknown and the feast button does nothing. It
  // must name the general whom the list has chosen.
  server.answer(Protocol.S_2_C_LOAD_REWARD_GENERAL_INFO, { general_id, lvl: 0, current_exp: 0 });
  return page;
}

/** The question before a feast with treasures. */
async function openTreasures(): Promise<Node> {
  vi.spyOn(role, 'level', 'get').mockReturnValue(320);
  server.answer(Protocol.S_2_C_RESOURCES_INFO, { rewardBook: 99 });
  // With the 99 books above, this covers all four lesser treasures. They are the ones asked for,
  // as the general goes from 203 to 204.
  const treasures = { pearl: 99, jade: 99, censer: 99 };
  server.answer(Protocol.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO, treasures);
  const general = Object.assign(new GeneralInfo(), { id: LEADER, countrol_level: 203 });
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals: [general] });
  const window = await openTab(MOUDLE_TYPE.MOUDLE_GENERAL_FEAST);
  clock.run(1, 0.1);
  // The first tap merely brings up the question; the button under test is the one that confirms
  // it.
  tap(findDeep(window, 'feastBtn')!);
  return opened(ViewModule.GENERAL_FEAST_TIPS);
}

/** A general who is to begin anew, for a token or, without one, for gold. */
const openDemotion = (token: EquipmentData | null) => async () => {
  const generals = [LEADER, RISING].map((id) => Object.assign(new GeneralInfo(), { id }));
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals });
  const { node } = await openView(ViewModule.DEMOTION_TOKEN_CONFIRM_VIEW, token, RISING);
  const general_id = RISING;
  // What the view shows of his soldiers, insight, feasts and weapons arrives after it has opened,
  // each answer naming the same general.
  server.answer(Protocol.S_2_C_GENERAL_REINFORCED_SOLDIER, { general_id, soldier_id: [] });
  server.answer(Protocol.S_2_C_GENERAL_EPIPHANY_INFO, { general_id });
  server.answer(Protocol.S_2_C_LOAD_REWARD_GENERAL_INFO, { general_id, lvl: 0, current_exp: 0 });
  server.answer(Protocol.S_2_C_EXCLUSIVE_WEAPON_INFOS, { weapons: [] });
  // Returns just the lower part, so that the button is looked for there.
  return node.find('bottom')!;
};

async function openInheritance(): Promise<Node> {
  const { node } = await openView(ViewModule.USE_INHERIT_TOKEN_VIEW, new EquipmentData());
  // The index serves as `type`: 0 for the first general, `RISING`, and 1 for the second, `LEADER`.
  for (const [type, generalId] of [RISING, LEADER].entries()) {
    EventCenter.instance.emit(EventEnum.INHERIT_GENERAL_SELECT, { type, generalId });
  }
  return node.find('container')!;
}

async function openInsight(): Promise<Node> {
  const general = Object.assign(new GeneralInfo(), { id: RISING, quality_type: 1 });
  // Replaces the roster before the view opens, because the view is handed the general found in it.
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals: [general] });
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
  const { node } = await openView(
    ViewModule.GENERAL_INSIGHT_VIEW,
    role.general.getGeneralById(RISING)!,
  );
  // The foods come with the insight of this one general, and not from the stocks used at feasts.
  const food = { bun_num: 999, meat_num: 999, wine_num: 999 };
  server.answer(Protocol.S_2_C_GENERAL_EPIPHANY_INFO, { general_id: RISING, ...food });
  return node;
}

/** Opens a meal that the general can give back. */
async function openMeal(): Promise<Node> {
  const node = await openInsight();
  const meal = { general_id: RISING, style: InsightStyleEnum.WINE, food_num: 0, food_exp: 20 };
  // Once he has eaten, the same `insight_cost_btn_item` asks to take the food back, where after
  // `openInsight` alone it asks to feed him.
  server.answer(Protocol.S_2_C_GENERAL_EAT_FOOD, meal);
  return node;
}

async function openSkill(): Promise<Node> {
  const { skillId: skill_id } = StaticData.instance.general.json[LEADER];
  const general = Object.assign(new GeneralInfo(), { id: LEADER, skill_id, skill_level: 1 });
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals: [general] });
  // The kind of card depends on the skill, so it is looked up from the leader's own skill instead
  // of being written down here.
  const card = StaticData.instance.skillUpgrade.getItemById(skill_id)!.type;
  role.material.updateResourceById(REWARD_GOODS_TYPE.SKILL_CARD, [[card, 99]]);
  // Taken from the roster, not from the message, since the view works with the role's own data on
  // the general.
  const owned = role.general.getGeneralById(LEADER)!;
  return (await openView(ViewModule.GENERAL_SKILL_UPGRADE_VIEW, owned)).node;
}

async function openTransfer(): Promise<Node> {
  // The soldiers have to be there before the tab opens, as the tab is given nothing but its
  // module.
  loadLeader(101, 201);
  const window = await openTab(MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL);
  clock.run(1, 0.1);
  return window;
}

/**
 * Serves two rows of the table, for the buttons that reset and that replace.
 */
const openReset = async () =>
  (await openView(ViewModule.GENERAL_SOLDIER_RESET_VIEW, loadLeader(102, 202))).node;

/** The looks of his soldiers, one of which he has, and may show. */
const openSkins =
  (...skins: number[]) =>
  async () => {
    // The arguments are the looks in use. With none, the button asks to activate 901; with 901
    // itself, it asks to cancel it.
    const { node } = await openView(ViewModule.GENERAL_SKIN_LIST_VIEW, loadLeader(102, 202));
    server.answer(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_INFO, { skins: [901] });
    server.answer(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATE_INFO, { skins });
    clock.run(1, 0.02);
    // Picks the first look in the list, so that the button has something to act on.
    tap(findDeep(node, 'general_skin_item')!);
    return node;
  };

async function openReinforcement(): Promise<Node> {
  // Two materials, 99 of each, put into the role directly and before the view opens.
  role.material.updateResourceById(REWARD_GOODS_TYPE.MATERIAL, [
    [50, 99],
    [51, 99],
  ]);
  const { node } = await openView(ViewModule.GENERAL_INTENSIFY_VIEW, loadLeader(104, 204));
  server.answer(Protocol.S_2_C_REINFORCED_SOLDIER_INFO, { reinforced_soldiers: '' });
  return node;
}

async function openSoldierLimit(): Promise<Node> {
  const soldiers = { general_id: LEADER, current_soldiers: 90, max_soldiers: 100 };
  const { node } = await openView(ViewModule.GENERAL_SOLDIRES_LOCK_VIEW, soldiers);
  // The typed number lies below both the 90 soldiers he has and the 100 he may have.
  node.getComponentInChildren(EditBox)!.text = '80';
  return node;
}

/** A general's own weapon, whose skills are off. */
const openWeapons = (general_id: number, ex_rank: number) => async () => {
  vi.spyOn(role, 'level', 'get').mockReturnValue(320);
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
  const generals = [Object.assign(new GeneralInfo(), { id: general_id })];
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals });
  const window = await openTab(MOUDLE_TYPE.MOUDLE_GENERAL_PRIVATE_WEAPON);
  const weapon = { general_id, ex_rank, ex_level: 0, skillId1: 0, skillId2: 0 };
  // Sent after the tab has opened, with the general already in the roster.
  server.answer(Protocol.S_2_C_EXCLUSIVE_WEAPON_INFOS, { weapons: [weapon] });
  tellDrawings();
  return window;
};

async function openWeaponSkills(): Promise<Node> {
  const window = await openWeapons(502, 1)();
  // Narrows the search to the panel of skills, so that `off` is not looked for in the rest of the
  // window.
  return window.find(
    `container/${MOUDLE_TYPE.MOUDLE_GENERAL_PRIVATE_WEAPON}/weaponNode/skillPanel`,
  )!;
}

/** Opens the bag with the items for generals. */
async function openDressing(): Promise<Node> {
  // Given before the page opens and without a wearer, so it lies in the bag and can be put on.
  giveItem(server, 101);
  const page = await openGenerals(MOUDLE_TYPE.MOUDLE_GENERAL_EQUIPMENT)();
  return findDeep(page, 'GeneralDressUI')!;
}

/** Opens the items that a general wears. */
async function openWorn(): Promise<Node> {
  // Room in the store, which an item needs when it is taken off.
  role.warehouseNum = 100;
  await openDressing();
  const [{ id }] = role.general.allGenerals;
  // `giveItem` returns the id under which the item can be found again. This one gets a wearer,
  // unlike the item from `openDressing`.
  const worn = role.equipment.allEquipList.get(giveItem(server, 102, { wearer: id }))!;
  showDetail(worn, id);
  return opened(ViewModule.GENERAL_EQUIP_DETAIL_VIEW);
}

async function openExchange(): Promise<Node> {
  await openDressing();
  const [{ id }] = role.general.allGenerals;
  // Together with the free item from `openDressing` there is now one in the bag and one that is
  // worn.
  giveItem(server, 102, { wearer: id });
  return (await openView(ViewModule.GENERAL_EXCHANGE_VIEW)).node;
}

async function openBinding(): Promise<Node> {
  // A plain object is enough for this view: the item's id and the kind of lock.
  const item = { equip_id: 1, lock_type: EQUIPMENT_LOCK_TYPE.NORMAL };
  return (await openView(ViewModule.GENERAL_LOCK_VIEW, item)).node;
}

/** The looks of 吕布, of which the player has one. */
async function openLooks(): Promise<Node> {
  const general = Object.assign(new GeneralInfo(), { id: 561, quality_type: 6 });
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals: [general] });
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_ALL_SKIN_LIST, { skinList: [611] });
  return (await openView(ViewModule.GENERAL_COLLECTION_VIEW, general.id)).node;
}

/** A chest of generals or of their looks. */
const openGeneralChest = (ep_id: number) => async () => {
  // Opening returns no node, so the window is fetched by its own name afterwards. The chest's id
  // decides between the requests: 1491 for generals, 1497 for looks.
  DialogUtil.showSpecialDialog(ViewModule.COLLECTED_GENERAL_VIEW, null, giveItem(server, ep_id));
  return opened(ViewModule.WAREHOUSE_DIALOG_VIEW);
};

/** A chest with a look for the soldiers of a general. */
async function openSoldierChest(): Promise<Node> {
  loadLeader(101, 201);
  // Takes the first look in the table of soldiers, so the test names no row of its own.
  const skin = Object.values(StaticData.instance.soldier.json).find((row) => row.isSkin)!;
  DialogUtil.showDialogWithCb(ViewModule.SOLDIER_SKIN_BOX_VIEW, null, 1, skin.ident);
  // Fetched as the common dialog, although the content was asked for under another name.
  const node = await opened(ViewModule.COMMON_DIALOG_VIEW);
  // A look has to be picked before the choice is confirmed.
  tap(findDeep(node, 'skin_item_ui')!);
  return node;
}

/** The older overview of a general with soldiers of that level. */
const openOverview = (level: number) => async () => {
  const { soldier } = StaticData.instance;
  // The first ordinary soldier of that level stands for both of the general's kinds and for the
  // one he fields. Looks are left out, as they share the table.
  const { ident } = Object.values(soldier.json).find((row) => row.level === level && !row.isSkin)!;
  const soldiers = { soldier_id_1: ident, soldier_id_2: ident, battle_soldier_id: ident };
  const general = Object.assign(new GeneralInfo(), { id: LEADER, ...soldiers });
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals: [general] });
  const { node } = await openView(ViewModule.GENERAL_VIEW);
  await settle();
  return node;
};

async function openOlderReinforcement(): Promise<Node> {
  // Uses level 4, while the row for changing the arm uses level 2.
  const overview = await openOverview(4)();
  tap(findDeep(overview, 'intensify')!);
  await settle();
  return overview;
}

// Each row holds the button's name, the opener and the name of the expected request. Openers are
// passed on uncalled; where brackets follow a name, a factory makes the opener. A button's name
// may recur, as with `btnDrill` and `confirm`, because the opener sets the scene that tells the
// cases apart.
testButtons([
  ['confirm', openSoldierChest, 'C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_CHEST_USE'],
  ['btnUse', openLooks, 'C_2_S_GENERAL_EXTRA_SKIN_USE'],
  ['confirm', openGeneralChest(1491), 'C_2_S_USE_GENERAL_CHEST'],
  ['confirm', openGeneralChest(1497), 'C_2_S_USE_GENERAL_SKIN_CHEST'],
  ['actBtn', openWeapons(503, 0), 'C_2_S_EXCLUSIVE_WEAPON_UPGRADE'],
  ['upBtn', openWeapons(502, 1), 'C_2_S_EXCLUSIVE_WEAPON_UPGRADE'],
  ['off', openWeaponSkills, 'C_2_S_GENERAL_EXTRA_SET_WEAPON'],
  ['change_arm', openOverview(2), 'C_2_S_TRANSFER_SOLDIER'],
  ['do_up', openOlderReinforcement, 'C_2_S_REINFORCED_SOLDIER'],
  ['btnUp', openRecruits, 'C_2_S_RECRUIT_GENRAL'],
  ['btnDown', openGenerals(MOUDLE_TYPE.MOUDLE_GENERAL_RECRUIT), 'C_2_S_DISMISSGENERAL'],
  ['btnDrill', openDrill, 'C_2_S_OVER_TRAIN_GENERAL'],
  ['btnDrill', openFreePlace, 'C_2_S_ADD_TRAIN_GENERAL'],
  ['listItem3', openList, 'C_2_S_ADD_GENERAL_NUMS'],
  ['btnLvlUp', openDrill, 'C_2_S_SUDDEN_FLIGHT'],
  ['btnGold', openDrill, 'C_2_S_SUDDEN_FLIGHT'],
  ['btnAdd', openDrill, 'C_2_S_ADD_TRAIN_SOLT'],
  ['feastBtn', openFeast, 'C_2_S_REWARD_GENERAL'],
  ['confirm', openTreasures, 'C_2_S_SENIOR_REWARD_GENERAL'],
  ['insight_btn', openInsight, 'C_2_S_GENERAL_EPIPHANY'],
  ['insight_cost_btn_item', openInsight, 'C_2_S_GENERAL_EAT_FOOD'],
  ['insight_cost_btn_item', openMeal, 'C_2_S_GENERAL_EXTRA_SPIT_OUT_FOOD'],
  ['confirm', openDemotion(new EquipmentData()), 'C_2_S_REBUILD_GENERAL_BY_ITEM'],
  ['confirm', openDemotion(null), 'C_2_S_REBUILD_GENERAL'],
  ['confirm', openInheritance, 'C_2_S_Inherit'],
  ['upgradeBtn', openSkill, 'C_2_S_GENERAL_SKILL_LEVEL_UP'],
  ['btnSure', openSoldierLimit, 'C_2_S_GENERAL_LIMIT_SOLDIER_NUM'],
  ['transferBtn', openTransfer, 'C_2_S_TRANSFER_SOLDIER'],
  ['resetBtn', openReset, 'C_2_S_REBUILD_SOLDIER'],
  ['replaceBtn', openReset, 'C_2_S_REBUILD_SOLDIER_RES'],
  ['activeBtn', openSkins(), 'C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATION'],
  ['activeBtn', openSkins(901), 'C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_CANCEL'],
  ['intensifyBtn', openReinforcement, 'C_2_S_REINFORCED_SOLDIER'],
  ['spIcon', openDressing, 'C_2_S_EQUIP_ITEM'],
  ['btnUnEquip', openWorn, 'C_2_S_UNEQUIP_ITEM'],
  ['btnExchange', openExchange, 'C_2_S_EXCHANGE_ITEM'],
  ['btnSure', openBinding, 'C_2_S_EQUIP_BIND'],
]);
