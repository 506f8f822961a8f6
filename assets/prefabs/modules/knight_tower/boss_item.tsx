/*
 * Lays out one boss in a list: a framed icon, the name and a line on the limit, with the button
 * over the whole row, not only the icon.
 */
import { Button, Sprite } from '@/engine';
import { KnightTowerBossItem } from '@/modules/knight_tower/KnightTowerBossItem';
import { ListRow, Note, Part, Text } from '@/theme';

export default (
  <ListRow name="boss_item" size={[200, 84]}>
    <KnightTowerBossItem />
    <Part part="ui/kit/cells/5" size={[68, 68]} x={-60} />
    <node name="icon" size={[60, 60]} x={-60}>
      <Sprite sizing="custom" />
    </node>
    <Text name="name" size={21} align="left" x={-18} y={14} width={112} shrink />
    <Note name="limit" size={18} align="left" x={-18} y={-16} />
    <Button />
  </ListRow>
);
