/*
 * One difficulty to tap in the boss details; its 62 by 46 must equal itemWidth and itemHeight of
 * the List there.
 */
import { Button } from '@/engine';
import { KnightTowerLevelItem } from '@/modules/knight_tower/KnightTowerLevelItem';
import { ListRow, Text } from '@/theme';

export default (
  <ListRow name="level_item" size={[62, 46]}>
    <KnightTowerLevelItem />
    <Text name="text" size={21} />
    <Button click="choose" />
  </ListRow>
);
