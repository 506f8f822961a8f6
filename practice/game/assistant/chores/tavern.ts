/*
 * Holds talks with tavern guests that match the player's settings. A run looks for a wanted guest
 * among those present, invites new ones if there is none, and then talks to the one found.
 * `isWanted` makes the choice and needs only the settings, so it can also be used without a whole
 * errand.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHORE_REFUSAL } from '@/core/enum/AssistantEnum';
import { TAVERN_NPC_TYPE as Guest } from '@/core/enum/TavernEnum';
import { ASSISTANT_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { TavernNpcInfo } from '@/network/protocol/ProtocolTavern';
import { GODS_BY_NAME, TALKS_BY_ASSISTANT, talkPrice } from '@/rules/tavern';
import { people } from '../../tavern/tavernGuests';
import type { Chores, Errand } from './Chore';

const { TAVERN_TALK_NUM, SPECIAL_GENERAL, SPECIAL_DIALOG_NPC, SPECIAL_DIALOG_NPC_GM } =
  CommonConfig;
/** Ids in the list of gods that stand for all guests of a special kind. */
const KINDS = [SPECIAL_GENERAL, SPECIAL_DIALOG_NPC, SPECIAL_DIALOG_NPC_GM];
/**
 * Gods that can be chosen one by one; the setting for the whole kind covers just the gods outside
 * this list.
 */
const namedGods = people.getInfosByType(Guest.GOD).slice(0, GODS_BY_NAME);

/** Free talks with the guests selected in the tavern's settings. */
export const tavernChores: Chores = {
  [ASSISTANT_TYPE.TAVERN_TALK]: {
    by: Protocol.C_2_S_TAVERN_TALK_WITH_NPC,
    left: (errand) => {
      const tavern = tavernOf(errand);
      // Paid talks extend the day's limit only when buying is switched on.
      const paid = errand.choice('autoBuyCount') ? TALKS_BY_ASSISTANT : 0;
      return tavern && TAVERN_TALK_NUM + paid - tavern.talkCounts;
    },
    once: (errand) => {
      const { ask, choice } = errand;
      const guest = findGuest(errand) ?? inviteGuest(errand);
      const talks = tavernOf(errand)?.talkCounts ?? 0;
      // The price depends on the talks already held, so it is worked out anew for each talk.
      const gold = choice('autoBuyCount') ? talkPrice(talks, 1) : 0;
      // Without a wanted guest the request stays undefined, nothing is asked, and the run returns
      // false.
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
  // The answer is not examined; a second search of the guests decides whether the invitation
  // helped.
  errand.ask(Protocol.C_2_S_TAVERN_INVITE_FOR_DRINK, {}, Protocol.S_2_C_TAVERN_INVITE_FOR_DRINK);
  return findGuest(errand);
}

/** Whether the player wants to meet a guest. */
export function isWanted(
  { npcId, npcType }: TavernNpcInfo,
  { choice, choices }: Pick<Errand, 'choice' | 'choices'>,
): boolean {
  // The setting may be a single id or a list; both become a flat list.
  const chosen = [choices.nNpc].flat();
  // The tavern's own settings know the special kinds only all together.
  const isListed = KINDS.some((kind) => chosen.includes(kind));
  // As soon as one special kind is listed, each kind needs its own entry, and `isBackNpc` no
  // longer matters.
  const isChosen = (kind: number) => (isListed ? chosen.includes(kind) : choice('isBackNpc') === 1);
  switch (npcType) {
    case Guest.NORMAL:
      return true;
    case Guest.GENERAL:
      return choice('isGeneral') === 1;
    case Guest.GOD:
      // A god is wanted if all gods are, if its own id is chosen, or if it is unnamed and its kind
      // is chosen. A named god whose id is not chosen is therefore refused even when the kind is
      // listed.
      return (
        choice('isNpc') === 1 ||
        chosen.includes(npcId) ||
        (namedGods.every(({ ident }) => ident !== npcId) && isChosen(SPECIAL_DIALOG_NPC))
      );
    case Guest.BACK:
      return isChosen(SPECIAL_DIALOG_NPC_GM);
    default:
      return isChosen(SPECIAL_GENERAL);
  }
}
