/*
 * Draws a selectable soldier card: the Toggle sits on the root, one row serves as the ground, and
 * a second row under "checkmark" gives the selected look.
 */
import { Toggle } from '@/engine';
import { CommandSoldierCard } from '@/modules/command/CommandSoldierCard';
import { StandingSoldier } from '@/modules/general/arm/StandingSoldier';
import { INK, ListRow, Seal, Text } from '@/theme';

/**
 * Shared by the root and both rows, so the selected frame covers the ground exactly.
 */
const CARD = [138, 236] as const;

export default (
  <node name="command_soldier_card" size={CARD}>
    <CommandSoldierCard />
    <ListRow size={CARD} />
    <Toggle pressScale={1} />
    <node name="checkmark">
      <ListRow kind="selected" size={CARD} />
    </node>
    <StandingSoldier name="soldier" y={-62} scale={0.5} />
    <Text name="name" size={20} color={INK.gold} width={124} shrink y={-92} />
    <node name="commander" y={100}>
      <Seal text="统" x={-48} />
      <Text name="name" width={84} shrink align="left" x={-30} />
    </node>
  </node>
);
