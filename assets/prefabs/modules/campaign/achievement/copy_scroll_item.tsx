/*
 * Lays out one selectable row with a name that shrinks to fit.
 */
import { Button } from '@/engine';
import { AchievementCopyItem } from '@/modules/campaign/achievement/AchievementCopyItem';
import { ListRow, Text } from '@/theme';

/**
 * Readonly, so both uses spread it into a new array.
 */
const SIZE = [222, 56] as const;

export default (
  <node name="copy_scroll_item" size={[...SIZE]}>
    <AchievementCopyItem />
    <ListRow name="bg" size={[...SIZE]} />
    <Text name="copy_name_txt" color={0xc9dfdb} width={202} shrink />
    <Button />
  </node>
);
