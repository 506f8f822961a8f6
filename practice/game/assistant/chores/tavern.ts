import { CommonConfig } from '@/core/config/CommonConfig';
import { CHORE_REFUSAL } from '@/core/enum/AssistantEnum';
import { TAVERN_NPC_TYPE as Guest } from '@/core/enum/TavernEnum';
import { ASSISTANT_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { TavernNpcInfo } from '@/network/protocol/ProtocolTavern';
import { TALKS_BY_ASSISTANT, talkPrice } from '@/rules/tavern';
import type { Chores, Errand } from './Chore';

const { TAVERN_TALK_NUM, SPECIAL_GENERAL } = CommonConfig;

/** Free talks with the guests selected in the tavern's settings. */
export const tavernChores: Chores = {
  [ASSISTANT_TYPE.TAVERN_TALK]: {
    by: Protocol.C_2_S_TAVERN_TALK_WITH_NPC,
    left: (errand) => {
      const tavern = tavernOf(errand);
      const paid = errand.choice('autoBuyCount') ? TALKS_BY_ASSISTANT : 0;
      return tavern && TAVERN_TALK_NUM + paid - tavern.talkCounts;
    },
    once: (errand) => {
      const { ask, choice } = errand;
      const guest = findGuest(errand) ?? inviteGuest(errand);
      const talks = tavernOf(errand)?.talkCounts ?? 0;
      const gold = choice('autoBuyCount') ? talkPrice(talks, 1) : 0;
      const request = guest && { id: guest.npcId, npcType: guest.npcType };
      const answer =
        request &&
        ask(
          Protocol.C_2_S_TAVERN_TALK_WITH_NPC,
          request,
          Protocol.S_2_C_TAVERN_TALK_WITH_NPC,
          gold,
        );
      return answer?.res === 1;
    },
    lack: CHORE_REFUSAL.NOTHING_TO_DO,
  },
};

const tavernOf = ({ look }: Errand) =>
  look(Protocol.C_2_S_TAVERN_LOAD_TAVERN_INFO, {}, Protocol.S_2_C_TAVERN_LOAD_TAVERN_INFO);

const findGuest = (errand: Errand) =>
  tavernOf(errand)?.npcInfos.find((guest) => isWanted(guest, errand));

/** Replaces the guests while that is free. */
function inviteGuest(errand: Errand) {
  errand.ask(Protocol.C_2_S_TAVERN_INVITE_FOR_DRINK, {}, Protocol.S_2_C_TAVERN_INVITE_FOR_DRINK);
  return findGuest(errand);
}

function isWanted({ npcId, npcType }: TavernNpcInfo, { choice, choices }: Errand): boolean {
  const chosen = [choices.nNpc].flat();
  switch (npcType) {
    case Guest.NORMAL:
      return true;
    case Guest.GENERAL:
      return choice('isGeneral') === 1;
    case Guest.GOD:
      return choice('isNpc') === 1 || chosen.includes(npcId);
    default:
      return choice('isBackNpc') === 1 || chosen.includes(SPECIAL_GENERAL);
  }
}
