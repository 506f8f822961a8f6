/*
 * Lays out one wide seal row: picture on the left, name and note sharing the top line, effect rows
 * below. The whole row is a single button calling `onTouch`.
 */
import { Button, Sprite } from '@/engine';
import { EffectRows } from '@/modules/general/seal/EffectRows';
import { GeneralSealLeftBigItem } from '@/modules/general/seal/GeneralSealLeftBigItem';
import { ListRow, Note, Text } from '@/theme';

/**
 * Shared by the root and both row backgrounds, so the selected one, drawn second, covers the plain
 * one exactly.
 */
const SIZE = [304, 96] as const;

export default (
  <node name="GeneralSealLeftBigItem" size={SIZE}>
    <GeneralSealLeftBigItem />
    <Button click="onTouch" pressScale={1} />
    <ListRow size={SIZE} />
    <ListRow name="spSelected" kind="selected" size={SIZE} active={false} />
    <node name="sp" size={[82, 82]} x={-106} y={2}>
      <Sprite sizing="custom" />
    </node>
    <Text name="name" size={20} align="left" x={-62} y={28} />
    <Note name="lb" size={18} align="right" x={142} y={28} />
    <EffectRows name="layout" title="lbName" width={104} step={24} size={17} x={42} y={2} />
  </node>
);
