/*
 * Contributes the silver that a player may still give to the corps today. Both the check and the
 * request rest on `silverLeft`, which subtracts today's contribution from the allowance for the
 * player's level.
 */
import { CHORE_REFUSAL } from '@/core/enum/AssistantEnum';
import { ASSISTANT_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { silverForCorps } from '@/rules/corps';
import type { Chores, Errand } from './Chore';

/** Chores in the corps. */
export const corpsChores: Chores = {
  /** Gives all silver that the day allows to the player's usual technology. */
  [ASSISTANT_TYPE.LEGION]: {
    by: Protocol.C_2_S_CONTRIBUTE,
    // One request carries the whole amount, so the count is 1 or 0, whatever the sum.
    left: (errand) => Number(silverLeft(errand) > 0),
    over: CHORE_REFUSAL.NOTHING_TO_DO,
    once: (errand) => {
      const { player, ask } = errand;
      const techId = player.corps?.find(player.id)?.techId ?? 0;
      const request = { tech_id: techId, tech_level: 0, contribute_cost: silverLeft(errand) };
      return !!ask(Protocol.C_2_S_CONTRIBUTE, request, Protocol.S_2_C_CONTRIBUTE);
    },
  },
};

function silverLeft({ player, look }: Errand): number {
  if (!player.corps) return 0;
  const today = look(Protocol.C_2_S_PER_DAY_CONTRIBUTE, {}, Protocol.S_2_C_PER_DAY_CONTRIBUTE);
  // Without an answer nothing counts as given, so the full allowance remains.
  return silverForCorps(player.level) - (today?.contribute ?? 0);
}
