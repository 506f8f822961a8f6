/*
 * Checks that buttons of the nation's hall send their requests. Each opener brings the hall to the
 * page and state in which its button can be pressed, and the table pairs button, opener and
 * expected protocol message.
 */
import { findDeep, open, role, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { settle } from '@test/testStage';
import { ViewModule } from '@/core/enum/ViewModule';
import { EditBox, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

const CHANCELLOR = 2;

/** Opens the court for a chancellor, who has all rights; the treasury is half full. */
async function openHall(tab = 'affairs'): Promise<Node> {
  // Set before opening, since pages evaluate rights while they load.
  role.nation.nationPosType = CHANCELLOR;
  const hall = await open(ViewModule.NATION_MAIN_VIEW)();
  tap(findDeep(hall, tab)!);
  await settle();
  return hall;
}

async function openGift(): Promise<Node> {
  const hall = await openHall();
  // Types an amount, because too small a gift is refused without a request.
  findDeep(hall, 'editbox')!.getComponent(EditBox)!.type('100000');
  return hall;
}

async function openSalary(): Promise<Node> {
  const hall = await openHall('officials');
  // The salary button starts disabled; this answer makes the page evaluate it.
  server.answer(Protocol.S_2_C_LOAD_KING_OFFICER_INFO, {});
  return hall;
}

async function openTreasury(): Promise<Node> {
  const hall = await openHall('treasury');
  const amounts = { money: 1, gold: 1, food: 1, soul: 1, autoLargess: 0 };
  // The value 6e5 makes the reward button visible, and isCanLargess 0 makes it pressable.
  server.answer(Protocol.S_2_C_LOAD_TREASURY, { ...amounts, isCanLargess: 0, resourceVal: 6e5 });
  return hall;
}

testButtons([
  ['btnGive', openGift, 'C_2_S_CONTRIBUTE_AFFAIRS'],
  ['order', openHall, 'C_2_S_OFFICER_ISSUE_ORDER'],
  ['btnGet', openSalary, 'C_2_S_GET_SALARY'],
  ['btnReward', openTreasury, 'C_2_S_LARGESS_PLAYERS'],
  ['btnAutoReward', openTreasury, 'C_2_S_AUTO_LARGESS'],
  ['btnAdd', openTreasury, 'C_2_S_INJECT_FUNDS'],
]);
