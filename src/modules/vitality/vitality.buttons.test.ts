/*
 * Checks that buttons of the vitality page send the request named beside them. The opener in each
 * case first answers with info that gives the button something to claim, since the page shows what
 * the server last told it.
 */
import { findDeep, openTab, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_VitalityInfo } from '@/network/protocol/ProtocolVitality';

/** Vitality with a task whose reward waits, and a prize left in the box. */
const openVitality =
  (today: Partial<Protocol_S2C_VitalityInfo> = {}) =>
  async () => {
    const page = await openTab(MOUDLE_TYPE.MODULE_VITALITY);
    // Two check-in days with one reward taken leave a prize for `prize_btn`.
    const info = { ...new Protocol_S2C_VitalityInfo(), checkinDays: 2, checkinRewardTaken: 1 };
    const VitalityItem = [{ id: 1, num: 1 }];
    // `today` is spread last, so a case can override the defaults above it.
    server.answer(Protocol.S_2_C_VITALITY_INFO, { ...info, VitalityItem, ...today });
    return page;
  };

/**
 * Fills the page before it taps `sign`, because the prize button is pressed in the box behind that
 * tap.
 */
async function openSignBox(): Promise<Node> {
  const page = await openVitality()();
  tap(findDeep(page, 'sign')!);
  return page;
}

testButtons([
  ['get', openVitality(), 'C_2_S_VITALITY_TASK_REWARD'],
  ['oneKey', openVitality(), 'C_2_S_VITALITY_TASK_REWARD'],
  ['getStatus', openVitality({ credit: 20 }), 'C_2_S_VITALITY_TAKE_REWARD'],
  ['sign', openVitality({ needCheckin: 1 }), 'C_2_S_VITALITY_CHECKIN'],
  ['prize_btn', openSignBox, 'C_2_S_VITALITY_TAKE_CHECKIN_REWARD'],
]);
