/*
 * A tappable list row that carries two complete looks on top of each other, normal and selected,
 * with the selected one hidden at first. Each look has its own label called lb, so a text has to
 * be set on both.
 */
import { Button } from '@/engine';
import { GeneralArmyIntensifyItem } from '@/modules/general/arm/GeneralArmyIntensifyItem';
import { INK, ListRow, Text } from '@/theme';

/**
 * Shared by the root and both looks, so that switching between them does not shift or resize the
 * row.
 */
const ROW = [232, 72] as const;

export default (
  <node name="GeneralArmyIntensifyItem" size={ROW}>
    <GeneralArmyIntensifyItem />
    <Button click="onTap" />
    <ListRow name="normal" size={ROW}>
      <Text name="lb" size={24} />
    </ListRow>
    <ListRow name="selected" kind="selected" size={ROW} active={false}>
      <Text name="lb" size={24} color={INK.gold} />
    </ListRow>
  </node>
);
