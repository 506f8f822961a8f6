/*
 * Settings for the levy: whether pleas are refused by the law or granted with discretion.
 */
import { AssistantSetLevy } from '@/modules/assistant/AssistantSetLevy';
import { ChoicePanel } from '@/modules/assistant/SettingPanel';

export default (
  <node name="assistant_set_levy" size="full">
    <AssistantSetLevy />
    <ChoicePanel
      question="征收时若有人求情，属下该如何答复？"
      ways={['依律行事，一概不允', '体恤民情，酌情应允']}
    />
  </node>
);
