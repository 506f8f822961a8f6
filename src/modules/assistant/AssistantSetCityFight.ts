/*
 * Supplies the five states from which the base class fills and stores the choice.
 */
import { ASSISTANT_CHOOSE_STATE } from '@/core/enum/TypeEnum';
import { AssistantSetChoice } from './AssistantSetChoice';

const { STATE_0, STATE_1, STATE_2, STATE_3, STATE_4 } = ASSISTANT_CHOOSE_STATE;

/** Setting for the strength of attacked cities. */
export class AssistantSetCityFight extends AssistantSetChoice {
  /**
   * The order must match that of the toggles.
   */
  protected readonly _states = [STATE_0, STATE_1, STATE_2, STATE_3, STATE_4];
}
