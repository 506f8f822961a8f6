/*
 * Builds a side tab that reports to onCheck; its label shrinks beyond a width of 104, which leaves
 * 8 free on either side.
 */
import { CorpBattleCityNameView } from '@/modules/crops/battle/CorpBattleCityNameView';
import { Text } from '@/theme';
import { KitSprite } from '@/theme/KitSprite';
import { KitTab } from '@/theme/KitTab';

const SIZE = [120, 54] as const;

export default (
  <node name="attack_city_name_ui" size={SIZE}>
    <KitSprite part="ui/kit/tabs/side" />
    <CorpBattleCityNameView />
    <KitTab side="side" check="onCheck" />
    <Text name="label" size={24} outline={3} outlineColor={0x1a0b07} width={104} shrink />
  </node>
);
