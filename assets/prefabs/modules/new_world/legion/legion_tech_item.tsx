/*
 * Builds one technology row: icon, description, level, next step, progress and a raise button.
 * There are two separate handlers, onUpgrade on the gold button and onTap on the row itself.
 */
import { Button, Sprite } from '@/engine';
import { LegionTechItem } from '@/modules/new_world/legion/LegionTechItem';
import { Bar, GoldButton, INK, ListRow, Note, Part, Rich, Text } from '@/theme';

/**
 * lb_process shares the bar's centre and comes after it, so its text lies over the bar. The bar
 * starts at -83 - 75 = -158, in line with the texts above.
 */
export default (
  <ListRow name="legion_tech_item" size={[528, 106]}>
    <Part part="ui/kit/cells/4" size={[84, 84]} x={-210} />
    <node name="sp_icon" size={[74, 74]} x={-210}>
      <Sprite sizing="custom" />
    </node>
    <Text name="lb_desc" size={22} color={INK.heading} align="left" x={-158} y={32} />
    <Text name="lb_lv" size={21} color={INK.gold} align="left" x={-56} y={32} />
    <Text name="lb_next" align="left" width={268} shrink x={-158} y={4} />
    <Bar name="bar" width={150} height={22} x={-83} y={-28} />
    <Rich name="lb_process" x={-83} y={-28} />
    <Note name="lb_need" size={19} width={210} shrink x={154} y={32} />
    <GoldButton
      small
      name="btn"
      text="#legion.tech.raise#"
      size={[130, 50]}
      click="onUpgrade"
      x={180}
      y={-16}
    />
    <LegionTechItem />
    <Button click="onTap" pressScale={1} />
  </ListRow>
);
