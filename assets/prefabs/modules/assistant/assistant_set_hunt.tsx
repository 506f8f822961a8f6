/*
 * Settings for the hunt: three ways by rising cost, up to 20, 50 or 100 gold each time.
 */
import { AssistantSetHunt } from '@/modules/assistant/AssistantSetHunt';
import { ChoicePanel } from '@/modules/assistant/SettingPanel';

export default (
  <node name="assistant_set_hunt" size="full">
    <AssistantSetHunt />
    <ChoicePanel
      question="主公，此番进山，备多大的排场？"
      ways={['轻骑入山（每次至多20黄金）', '双倍围猎（每次50黄金）', '三倍围猎（每次100黄金）']}
    />
  </node>
);
