/*
 * Settings for smashing jars: a choice among three rows, with free hammers only, as the question
 * says.
 */
import { AssistantSetJar } from '@/modules/assistant/AssistantSetJar';
import { ChoicePanel } from '@/modules/assistant/SettingPanel';

export default (
  <node name="assistant_set_jar" size="full">
    <AssistantSetJar />
    <ChoicePanel
      question="主公，砸哪一排罐子？只用免费的锤子。"
      ways={['寻常陶罐', '彩绘瓷罐', '御赐金罐']}
    />
  </node>
);
