/*
 * Fills the player's stock of soldiers, either with a limited number of free drafts or by paying
 * food. Both ways end in the same step, which raises the stock, lets generals with gaps fill up
 * and tells the client. Keep-alive messages serve as the clock: they trigger the automatic draft
 * and give used free drafts back one by one.
 */
import { BuildEnum } from '@/core/enum/BuildEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { ASSISTANT_TYPE, REWARD_GOODS_TYPE as Kind, MAX_LIMIT } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { campCapacity } from '@/rules/battleSoldiers';
import { fillRanks } from '../afterBattle';
import { feature } from '../feature';
import { tellGenerals } from '../general/generals';
import { tellBenefit } from '../messages';
import { tellCountdowns } from '../role/countdowns';
import { typeValue } from '../table';
import { endOf, secondsUntil } from '../time';

const { SUCCESS, FAILED } = ServerRetEnum;
const FREE_DRAFTS = 3;
/** Seconds until the next free draft. */
const PAUSE = 3600;

/** Drafts of soldiers, free or for food, up to the camp's limit. */
export default feature((player, { on, send, pay }) => {
  const { buildings, countdowns, info } = player;
  let free_num = FREE_DRAFTS;
  let isAutomatic = false;

  const camp = () => buildings.get(BuildEnum.CAMP) ?? 1;
  // Never negative, even if the stock is above the camp's capacity.
  const room = () => Math.max(0, campCapacity(camp()) - info.soldier_num);
  const tell = () => send(Protocol.S_2_C_DRAFT_INFO, { free_num });
  const add = (soldiers: number) => {
    info.soldier_num += soldiers;
    const waiting = player.generals.filter((one) => one.current_soldiers < one.max_soldiers);
    for (const general of waiting) fillRanks(player, general);
    if (waiting.length > 0) tellGenerals(send, ...waiting);
    tellBenefit(player, send);
  };
  const wait = () => {
    countdowns.set(CDTimeEnum.DRAFT, endOf(PAUSE));
    tellCountdowns(player, send);
  };

  on(Protocol.C_2_S_DRAFT_INFO, tell);

  const canDraft = () => free_num > 0 && room() > 0;
  const draft = () => {
    const result = canDraft() ? SUCCESS : FAILED;
    if (result === SUCCESS) {
      // Only the first draft from a full set starts the countdown, so this test must precede the
      // decrement. Going from 3 to 2 starts it; going from 2 to 1 leaves the running one alone.
      if (free_num === FREE_DRAFTS) wait();
      free_num--;
      player.deeds.add('draft');
      add(Math.min(room(), typeValue('MaxLimit', MAX_LIMIT.RESCRUIT_SOLDIER_RATE) * camp()));
    }
    send(Protocol.S_2_C_DRAFT_FREE, { result, free_num });
  };

  on(Protocol.C_2_S_DRAFT_FREE, draft);
  on(Protocol.C_2_S_ASSISTANT_SETTING, ({ settingInfo }) => {
    isAutomatic = JSON.parse(settingInfo)[ASSISTANT_TYPE.FREEDRAFT]?.open === true;
  });
  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    if (isAutomatic && canDraft()) draft();
    // At most one draft returns per message, and the countdown starts again only while some are
    // still missing.
    if (free_num === FREE_DRAFTS || secondsUntil(countdowns.get(CDTimeEnum.DRAFT)) > 0) return;
    free_num++;
    if (free_num < FREE_DRAFTS) wait();
    tell();
  });

  on(Protocol.C_2_S_DRAFT_SOLDIER, ({ num }) => {
    const food = num * typeValue('MaxLimit', MAX_LIMIT.DRAFTSOLDIER_FOOD_RATE);
    // Payment stands last in the chain, so a number that is not positive or does not fit costs no
    // food.
    const isDrafted = num > 0 && num <= room() && pay({ costType: Kind.FOOD, value: food });
    if (isDrafted) add(num);
    send(Protocol.S_2_C_DRAFT_SOLDIER, { result: isDrafted ? SUCCESS : FAILED, num });
  });
});
