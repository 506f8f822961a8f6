import { ASSISTANT_CHOOSE_STATE } from '@/core/enum/TypeEnum';
import { AssistantSetChoice } from './AssistantSetChoice';

const { STATE_1, STATE_2 } = ASSISTANT_CHOOSE_STATE;

/** Settings for the answers to requests during the levy. */
export class AssistantSetLevy extends AssistantSetChoice {
  protected readonly _states = [STATE_1, STATE_2];
}
