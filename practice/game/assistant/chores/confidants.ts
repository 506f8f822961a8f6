import { CommonConfig } from '@/core/config/CommonConfig';
import { CHORE_REFUSAL } from '@/core/enum/AssistantEnum';
import { CONFIDANT_NPC_TYPE } from '@/core/enum/ConfidantEnum';
import { ASSISTANT_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { WomenJson } from '@/static_data/WomenJson';
import { table } from '../../table';
import type { Chores, Errand } from './Chore';

const women = table(WomenJson);
const GOODBYE_ID = -1;

/** Free talks with confidants, and free searches. */
export const confidantChores: Chores = {
  [ASSISTANT_TYPE.CONFIDANT_TALK]: {
    by: Protocol.C_2_S_CONFIDANT_TALK,
    left: (errand) => (confidantsOf(errand)?.confidants.length ? talksLeft(errand) : undefined),
    /** Talks to the confidant with the highest friendship level. */
    once: (errand) => {
      const confidants = [...(confidantsOf(errand)?.confidants ?? [])];
      const [dearest] = confidants.sort((one, other) => other.level - one.level);
      return talk(errand, dearest?.ident ?? 0);
    },
  },

  [ASSISTANT_TYPE.AUTO_CONFIDANT]: {
    by: Protocol.C_2_S_CONFIDANT_SEARCH,
    left: talksLeft,
    /** Reason if nobody is left at the place and the next search has to wait. */
    lack: CHORE_REFUSAL.RESTING,
    /** Meets the people at the place one after another, then searches again. */
    once: (errand) => {
      const { ask } = errand;
      const id = personAt(errand) ?? personAt(errand, search(errand));
      if (!id) return false;
      if (women.getItemById(id)?.type === CONFIDANT_NPC_TYPE.PEOPLE) {
        const answer = Protocol.S_2_C_CONFIDANT_NPC_REWARD;
        return !!ask(Protocol.C_2_S_CONFIDANT_NPC_REWARD, { npcId: id }, answer);
      }
      const hasTalked = talk(errand, id);
      talk(errand, id, GOODBYE_ID);
      return hasTalked;
    },
  },
};

type Info = ReturnType<typeof confidantsOf>;

const confidantsOf = ({ look }: Errand) =>
  look(Protocol.C_2_S_CONFIDANT_INFO, {}, Protocol.S_2_C_CONFIDANT_INFO);

function talksLeft(errand: Errand): number {
  const talks = confidantsOf(errand)?.talkNum ?? CommonConfig.CONFIDANT_TOTAL_TALKS;
  return Math.max(0, CommonConfig.CONFIDANT_TOTAL_TALKS - talks);
}

const search = ({ ask }: Errand): Info =>
  ask(Protocol.C_2_S_CONFIDANT_SEARCH, {}, Protocol.S_2_C_CONFIDANT_INFO);

/** Next person at the place; ladies who prefer rare gifts are skipped. */
const personAt = (errand: Errand, info = confidantsOf(errand)): number | undefined =>
  info?.npc.find((id) => id > 0 && !women.getItemById(id)?.famousType);

const talk = ({ ask }: Errand, npcId: number, ident = 0): boolean =>
  !!ask(Protocol.C_2_S_CONFIDANT_TALK, { npcId, ident, num: 1 }, Protocol.S_2_C_CONFIDANT_TALK);
