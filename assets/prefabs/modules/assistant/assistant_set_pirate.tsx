/*
 * Settings for pirates: a question about which ships to watch, with three answers taken from text
 * keys.
 */
import { AssistantSetPirate } from '@/modules/assistant/AssistantSetPirate';
import { ChoicePanel } from '@/modules/assistant/SettingPanel';

export default (
  <node name="assistant_set_pirate" size="full">
    <AssistantSetPirate />
    <ChoicePanel question="主公，海上该盯住哪些船？" ways={['#6877#', '#6878#', '#6879#']} />
  </node>
);
