/*
 * Checks that buttons of the equipment screens send their requests. Each opener prepares the role
 * and its items, opens a screen, brings it into the state in which the button counts, and gives
 * back a node of that screen. The table at the end pairs a button's name with an opener and the
 * name of a request. Openers that take arguments return a function, so nothing is opened while the
 * table is being built. They share one `role` and one `server`, so each sets the values that it
 * depends on.
 */
import { findDeep, opened, openTab, role, server, testButtons } from '@test/buttons';
import { LEADER, tellDrawings } from '@test/generals';
import { giveItem, takeItems } from '@test/items';
import { tap } from '@test/scene';
import { openView, settle } from '@test/testStage';
import { vi } from 'vitest';
import { RebuildType } from '@/core/enum/EquipmentRebuildEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_EquipmentEnchanting } from '@/network/protocol/ProtocolEquipment';
import { DialogUtil } from '@/utils/DialogUtil';

/** An attribute for one that an item has. */
const OFFER = { attrtype: 1, replacetype: 1 };
/** Item with all attributes, one of them locked. */
const FULL = { attrtype: 1, attrtype2: 1, lock_attr: 1 };

/** The workshop of the drawings, at an entry of its list. */
const openWorkshop = (place: number) => async () => {
  // The getter is replaced because the level is read through one; plain fields such as `money` are
  // simply assigned in the other openers.
  vi.spyOn(role, 'level', 'get').mockReturnValue(320);
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
  const window = await openTab(MOUDLE_TYPE.MOUDLE_EQUIP_PRIVATE_WEAPON);
  tellDrawings();
  // Time has to pass between the news of the drawings and the tap, which needs the list entry to
  // exist.
  clock.run(0.5, 0.1);
  tap(findDeep(window, `listItem${place}`)!);
  return window;
};

/** A workshop with a piece of equipment, and all that it takes. */
const openWorkbench =
  (type: MOUDLE_TYPE, ep_id: number, refined = {}) =>
  async () => {
    // Levels and means are set before the view opens, so that it is drawn with them from the
    // start.
    vi.spyOn(role, 'level', 'get').mockReturnValue(250);
    Object.assign(role, { money: 9_999_999, orangeJade: 9999 });
    // Each item gets its kind as its own id too, so `ep_id` can name both the kind to give and the
    // piece that the view and the answer below refer to.
    for (const id of [ep_id, 1402, 1403]) {
      giveItem(server, id, { id, count: 9 });
    }
    const { node } = await openView(ViewModule.COMMON_VIEW, type, '', ep_id);
    await settle();
    // The later parts win: the defaults of the class come first, then the id of the piece, then
    // the state that the caller wants. With `OFFER`, for example, `attrtype` and `replacetype`
    // become 1 and all other fields keep their defaults.
    server.answer(Protocol.S_2_C_EQUIPMENT_EXTRA_ENCHANTING, {
      ...new Protocol_S2C_EquipmentEnchanting(),
      eqId: ep_id,
      ...refined,
    });
    return node;
  };

/** The room of single combat, with a dart and a slot chosen: of those worn, or of those to be composed. */
const openDuelRoom =
  (panel: 0 | 1, ...inSlots: number[]) =>
  async () => {
    // Three pieces of one kind with ids of their own, to which `inSlots` refers.
    for (const id of [81, 82, 83]) {
      giveItem(server, 8101, { id });
    }
    // Only the chosen panel has filled slots. `openDuelRoom(1, 81, 82)` leaves `gfItemId` empty
    // and puts 81 and 82 into `compItemId`; without ids both are empty.
    role.gfItemId = panel === 0 ? inSlots : [];
    role.compItemId = panel === 1 ? inSlots : [];
    const type = MOUDLE_TYPE.MOUDLE_SOLO_WEAPON;
    const room = (await openTab(type)).find(`container/${type}`)!;
    // The panel is opened first, then its first slot is tapped, so that the buttons have a slot to
    // act on.
    tap(findDeep(room, `btn_${panel}`)!);
    tap(room.find(`midNode/node${panel}/node0`)!);
    return room;
  };

/**
 * The cloth is given before the view opens, so that the composition does not fail for want of it.
 */
async function openFlagComposition(): Promise<Node> {
  role.cloth = 9999;
  return (await openView(ViewModule.EQUIP_FLAG_COMPOSE_VIEW)).node;
}

/**
 * Without an argument the piece keeps the default details; `FULL` and `OFFER` put it into the
 * states in which other requests are due.
 */
const openRefining = (refined = {}) => openWorkbench(MOUDLE_TYPE.MODULE_EQUIP_REFINE, 711, refined);

/** A tab of the smithy, with an item in the rebuilding slot and what has been offered for it. */
const openSlot = (type: MOUDLE_TYPE, offer: object) => async () => {
  vi.spyOn(role, 'level', 'get').mockReturnValue(200);
  Object.assign(role, { gold: 5000, vipLevel: 9 });
  const halberd = giveItem(server, 111);
  const { node } = await openView(ViewModule.COMMON_VIEW, type);
  clock.run(0.2);
  // The answer must carry the id that `giveItem` returned, since it tells for which piece the
  // rates are offered.
  const slot = { epid: halberd, rebuild_type: RebuildType.GOLD_REBUILD };
  server.answer(Protocol.S_2_C_REBUILD_EQUIPMENT_LOAD_INFO, { ...slot, ...offer });
  server.answer(Protocol.S_2_C_ATT_STONE_INFO, { count: 1, attStone: [{ ident: 1, count: 9 }] });
  // Gives back the tab alone, not the window around it.
  return node.find(`container/${type}`)!;
};

/**
 * All three rates have an offer, as after a rebuilding, which changes them together.
 */
const openRebuild = openSlot(MOUDLE_TYPE.MOUDLE_EQUIP_REBUILD, {
  epcritrate: 1,
  epbeatbackrate: 1,
  epdecinjurerate: 1,
});

/**
 * Here the first rate is 1 and the other two are -100, so that the page is in the state after a
 * stone, which changes a single rate.
 */
const openInjection = openSlot(MOUDLE_TYPE.MOUDLE_STONE_INJECT, {
  epcritrate: 1,
  epbeatbackrate: -100,
  epdecinjurerate: -100,
});

/**
 * Goes on from the injection tab: one tap opens the composition, the clock runs for half a second,
 * and a second tap follows inside it. The result is the box alone, not the page.
 */
async function openComposition(): Promise<Node> {
  const page = await openInjection();
  tap(findDeep(page, 'btnAttSynthesis')!);
  clock.run(0.5);
  tap(findDeep(page, 'btnHc')!);
  return findDeep(page, 'hcBox')!;
}

/**
 * The view takes the item itself, not its id, so the piece is looked up in the role's equipment
 * after it was given. A step is tapped before the button that leads to the confirmation.
 */
async function openSilverRebuild(): Promise<Node> {
  Object.assign(role, { money: 1_000_000 });
  vi.spyOn(role.mainCity, 'getBuildLevelById').mockReturnValue(200);
  const halberd = giveItem(server, 111);
  const item = role.equipment.allEquipList.get(halberd)!;
  const { node } = await openView(ViewModule.NORMAL_BUILD_VIEW, item);
  tap(findDeep(node, 'step_1')!);
  tap(findDeep(node, 'btnRebuild')!);
  return node;
}

/**
 * The chest is given while the arguments are worked out, thus before the dialog is asked for. That
 * call hands back no node here, so `opened` supplies it.
 */
async function openStoneChest(): Promise<Node> {
  DialogUtil.showDialogWithCb(ViewModule.STONE_BOX_VIEW, null, giveItem(server, 1461));
  const node = await opened(ViewModule.COMMON_DIALOG_VIEW);
  tap(findDeep(node, 'stone_box_item_ui')!);
  return node;
}

/** Equipment that a general wears, to rise by a level. */
async function openIntensify(): Promise<Node> {
  // The piece needs the wearer, or the leader would have no equipment to hand to the view.
  giveItem(server, 101, { wearer: LEADER });
  const worn = role.equipment.getEquipsByGeneralID(LEADER)!;
  const { node } = await openView(ViewModule.GENERAL_EQUIPMENT_INTENSIFY_VIEW, worn);
  // One level has to be chosen first: with an empty selection `equipBtn` only warns and sends
  // nothing.
  tap(findDeep(node, 'addBtn')!);
  return node;
}

/** The forge, with a battle flag on the anvil. */
async function openFlag(): Promise<Node> {
  role.cloth = 99_999;
  // Items are taken away before the flag is given; the other way round the flag could go with
  // them.
  takeItems(server, role);
  giveItem(server, 1106);
  return openTab(MOUDLE_TYPE.MOUDLE_EQUIP_INTENSIFY);
}

/** Opens the number dialog for the sale of a drawing's pieces. */
async function openSale(): Promise<Node> {
  // The first call fixes the list entry, the second opens the workshop.
  const piece = findDeep(await openWorkshop(2)(), 'debrisSp0')!;
  tap(findDeep(piece, 'decomposeBtn')!);
  return opened(ViewModule.EQUIP_WEAPON_DECOMPOSE);
}

async function openMerit(): Promise<Node> {
  // At a cost of 0 the check against the player's merit passes even when there is none, so the
  // request goes out.
  const covert_json = { ident: 1401, cost: 0, name: '' };
  return (await openView(ViewModule.GENERAL_CONVERT_VIEW, { covert_json })).node;
}

// A name may stand in several rows, because the state decides the request: `btnRefin` asks for
// enchanting on a plain piece, but for washing on a `FULL` one.
testButtons([
  ['composeBtn', openWorkshop(2), 'C_2_S_EXCLUSIVE_WEAPON_COMPOSE'],
  ['decomposeBtn', openWorkshop(1), 'C_2_S_EXCLUSIVE_WEAPON_DECOMPOSE'],
  ['castBtn', openWorkbench(MOUDLE_TYPE.MODULE_EQUIP_CAST, 109), 'C_2_S_ETCHED_HOUSE_CASTING'],
  ['btnRefin', openRefining(), 'C_2_S_EQUIPMENT_EXTRA_ENCHANTING'],
  ['btnRefin', openRefining(FULL), 'C_2_S_EQUIPMENT_EXTRA_WASHING'],
  ['btnReplace', openRefining(OFFER), 'C_2_S_EQUIPMENT_EXTRA_WASHING_REPLACE'],
  ['btnKeep', openRefining(OFFER), 'C_2_S_EQUIPMENT_EXTRA_WASHING_HOLD'],
  ['btnSell', openWorkbench(MOUDLE_TYPE.MOUDLE_EQUIP_WAR_FLAG, 1101), 'C_2_S_BATTLE_FLAG_SELL'],
  ['btnUse', openDuelRoom(0), 'C_2_S_EQUIP_GF_ITEM'],
  ['btnUnEquip', openDuelRoom(0, 81), 'C_2_S_UNEQUIP_GF_ITEM'],
  ['btnPutIn', openDuelRoom(1), 'C_2_S_COMPOSITE_PUTIN_ITEM'],
  ['btnTakeOut', openDuelRoom(1, 81), 'C_2_S_COMPOSITE_TAKEOUT_ITEM'],
  ['btnCompose', openDuelRoom(1, 81, 82), 'C_2_S_COMPOSITE_ITEM'],
  ['btnOneKey', openDuelRoom(0), 'C_2_S_ONE_KEY_COMPOSITE_ITEM'],
  ['btnSell', openDuelRoom(0), 'C_2_S_SALE_EQUIPMENT_FROM_WAREHOUSE'],
  ['compose_btn', openFlagComposition, 'C_2_S_EQUIPMENT_EXTRA_FLAG_COMPOSE'],
  ['sp0', openRefining(FULL), 'C_2_S_EQUIPMENT_EXTRA_WASHING_LOCK'],
  ['btn_rebuild', openRebuild, 'C_2_S_REBUILD_EQUIPMENT_REBUILD'],
  ['btn_change', openRebuild, 'C_2_S_REBUILD_EQUIPMENT_UPDATE'],
  ['btn_keep', openRebuild, 'C_2_S_REBUILD_EQUIPMENT_RESET'],
  ['btn_sure', openSilverRebuild, 'C_2_S_REBUILD_EQUIPMENT_NORMAL_REBUILD'],
  ['btnRebuildAtt', openInjection, 'C_2_S_REBUILD_EQUIPMENT_ATT_STONE'],
  ['btnRebuildAttGet', openInjection, 'C_2_S_REBUILD_EQUIPMENT_UPDATE'],
  ['submit', openComposition, 'C_2_S_ATT_STONE_MIX'],
  ['confirm', openStoneChest, 'C_2_S_USE_SELECT_CHEST'],
  ['equipBtn', openIntensify, 'C_2_S_EQUIPMENT_ACTION'],
  ['upgrade', openFlag, 'C_2_S_BATTLE_FLAG_UPGRADE'],
  ['comformBtn', openSale, 'C_2_S_EXCLUSIVE_WEAPON_SELL'],
  ['btnSure', openMerit, 'C_2_S_BUY_EQUIPMENT'],
]);
