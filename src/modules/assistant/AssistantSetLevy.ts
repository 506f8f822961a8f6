import { ASSISTANT_CHOOSE_STATE } from '@/core/enum/TypeEnum';
import { AssistantSetChoice } from './AssistantSetChoice';

const { STATE_1, STATE_2 } = ASSISTANT_CHOOSE_STATE;

/** What the assistant answers to whoever comes to the levy with a request. */
export class AssistantSetLevy extends AssistantSetChoice {
  protected readonly _states = [STATE_1, STATE_2];
}
