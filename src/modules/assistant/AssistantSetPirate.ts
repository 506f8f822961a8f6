import { ASSISTANT_CHOOSE_STATE } from '@/core/enum/TypeEnum';
import { AssistantSetChoice } from './AssistantSetChoice';

const { STATE_1, STATE_2, STATE_3 } = ASSISTANT_CHOOSE_STATE;

/** Settings for the ships that the assistant robs. */
export class AssistantSetPirate extends AssistantSetChoice {
  protected readonly _states = [STATE_1, STATE_2, STATE_3];
}
