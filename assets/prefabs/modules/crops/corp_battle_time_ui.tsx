/*
 * A tappable time entry, as wide as the 124-unit drop-down lists of the two sign-up screens that
 * take it.
 */
import { Button } from '@/engine';
import { CorpBattleTimeItem } from '@/modules/crops/battle/CorpBattleTimeItem';
import { INK, Part, Text } from '@/theme';

export default (
  <Part part="ui/kit/field" name="corp_battle_time_ui" size={[124, 40]}>
    <CorpBattleTimeItem />
    <Text name="label" size={22} color={INK.gold} />
    <Button click="onTap" />
  </Part>
);
