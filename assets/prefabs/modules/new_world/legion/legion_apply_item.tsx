/*
 * Lays out one row of the application list: name, level and fight texts, then a refuse and an
 * agree button, with LegionApplyItem attached to the row itself.
 */
import { LegionApplyItem } from '@/modules/new_world/legion/LegionApplyItem';
import { GoldButton, ListRow, RedButton, Text, Value } from '@/theme';

/**
 * The buttons take 106 to 198 and 204 to 296, inside the row's right edge at 306.
 */
export default (
  <ListRow name="legion_apply_item" size={[612, 60]}>
    <Text name="lb_name" size={21} align="left" width={206} shrink x={-288} />
    <Text name="lb_lvl" x={-42} />
    <Value name="lb_fight" x={44} />
    <RedButton
      small
      name="btn_refuse"
      text="#legion.apply.refuse#"
      size={[92, 46]}
      click="onRefuse"
      x={152}
    />
    <GoldButton
      small
      name="btn_agree"
      text="#legion.apply.agree#"
      size={[92, 46]}
      click="onAgree"
      x={250}
    />
    <LegionApplyItem />
  </ListRow>
);
