/*
 * Small tappable label for one round, used as a prefab by the pair card and the battle record.
 */
import { Button, RichText } from '@/engine';
import { RoundNameItem, SHARPNESS } from '@/modules/competition/RoundNameItem';
import { INK } from '@/theme';

/**
 * Text is set SHARPNESS times larger and scaled back by 1 / SHARPNESS, so it still measures 16
 * units: a factor of 2 would give 32 at half scale.
 */
export default (
  <node name="round_item" size={[69, 30]}>
    <RoundNameItem />
    <Button click="onClick" />
    <node name="label" color={INK.cream} scale={1 / SHARPNESS}>
      <RichText fontSize={16 * SHARPNESS} lineHeight={18 * SHARPNESS} align="center" />
    </node>
  </node>
);
