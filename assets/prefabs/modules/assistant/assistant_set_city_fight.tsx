/*
 * Settings for attacks on cities: one question with five ways, listed from the weakest enemy city
 * to the strongest.
 */
import { AssistantSetCityFight } from '@/modules/assistant/AssistantSetCityFight';
import { ChoicePanel } from '@/modules/assistant/SettingPanel';

export default (
  <node name="assistant_set_city_fight" size="full">
    <AssistantSetCityFight />
    <ChoicePanel
      question="主公，该挑哪样的敌城下手？"
      ways={['弱不禁风之城', '略逊我军之城', '旗鼓相当之城', '略胜我军之城', '固若金汤之城']}
    />
  </node>
);
