/*
 * Supplies three states for the choice and offers only the kinds that the hunting rules allow the
 * player.
 */
import { Account } from '@/cache/account/Account';
import { HUNTING_GAME_TYPE } from '@/core/enum/HuntingEnum';
import { ASSISTANT_CHOOSE_STATE } from '@/core/enum/TypeEnum';
import { mayHunt } from '@/rules/hunting';
import { AssistantSetChoice } from './AssistantSetChoice';

const { STATE_1, STATE_2, STATE_3 } = ASSISTANT_CHOOSE_STATE;
const { ONE, TWO, THREE } = HUNTING_GAME_TYPE;
/**
 * Runs parallel to _states: the toggle at index 1 is checked against TWO and stores STATE_2.
 */
const KINDS = [ONE, TWO, THREE];

/** Setting for the kind of hunt, within the player's own limits. */
export class AssistantSetHunt extends AssistantSetChoice {
  protected readonly _states = [STATE_1, STATE_2, STATE_3];

  protected override _isOffered(index: number): boolean {
    return mayHunt(KINDS[index], Account.get().role);
  }
}
