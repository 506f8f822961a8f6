import { CommonConfig } from '@/core/config/CommonConfig';
import { ASSISTANT_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Chores, Errand } from './Chore';

/** Talks with the player's confidants and the search for others, as long as they cost nothing. */
export const confidantChores: Chores = {
  [ASSISTANT_TYPE.CONFIDANT_TALK]: {
    by: Protocol.C_2_S_CONFIDANT_TALK,
    left: (errand) => {
      const info = confidantsOf(errand);
      return info && info.confidants.length > 0
        ? CommonConfig.CONFIDANT_TOTAL_TALKS - info.talkNum
        : 0;
    },
    /** Whoever he knows best. */
    once: (errand) => {
      const confidants = [...(confidantsOf(errand)?.confidants ?? [])];
      const [dearest] = confidants.sort((one, other) => other.level - one.level);
      const request = { npcId: dearest?.ident ?? 0, ident: 0, num: 1 };
      return !!errand.ask(Protocol.C_2_S_CONFIDANT_TALK, request, Protocol.S_2_C_CONFIDANT_TALK);
    },
  },

  [ASSISTANT_TYPE.AUTO_CONFIDANT]: {
    by: Protocol.C_2_S_CONFIDANT_SEARCH,
    left: (errand) => confidantsOf(errand)?.surplusLookforCount,
    once: ({ ask }) => !!ask(Protocol.C_2_S_CONFIDANT_SEARCH, {}, Protocol.S_2_C_CONFIDANT_INFO),
  },
};

const confidantsOf = ({ look }: Errand) =>
  look(Protocol.C_2_S_CONFIDANT_INFO, {}, Protocol.S_2_C_CONFIDANT_INFO);
