/*
 * Builds the setting shared by the smithy's tabs: the forge picture, a pulsing glow before it and
 * the power display, followed by whatever children the tab passes in. A tab that works on a piece
 * can put `AnvilPlace` among those children. Its thing starts inactive and its heat and sparks
 * start at opacity 0, so an untouched anvil shows none of them.
 */
import { BELOW, onPage } from '@/core/common/onPage';
import { PowerPlace } from '@/core/common/PowerPlace';
import { Picture, type PrefabContent } from '@/engine';
import { Pulse } from '@/theme/Pulse';
import { Anvil } from './Anvil';

interface SmithyPageProps {
  name: string;
  children?: PrefabContent;
}

/**
 * Number of spark nodes that `AnvilPlace` creates, all stacked at the same spot below the middle
 * of the anvil.
 */
const SPARKS = 14;

/** A tab without a frame: everything in it stands in the smithy, before the fire. */
export const SmithyPage = ({ name, children }: SmithyPageProps) => (
  <node name={name} size={[1224, 568]}>
    <node name="forge" size={[1600, 900]} y={BELOW}>
      <Picture sizing="custom" path="ui/scenes/smithy/forge" />
    </node>
    <node name="fire" {...onPage(631, 330)} opacity={80}>
      <node size={[420, 420]}>
        <Picture sizing="custom" path="ui/scenes/smithy/glow" />
        <Pulse />
      </node>
    </node>
    <node name="power_place" {...onPage(631, 150)}>
      <PowerPlace />
    </node>
    {children}
  </node>
);

/** The piece on the anvil; its node is "anvil". */
export const AnvilPlace = () => (
  <node name="anvil" {...onPage(640, 290)}>
    <node name="thing" size={[376, 376]} active={false}>
      <Picture sizing="custom" />
    </node>
    <node name="heat" size={[330, 330]} opacity={0}>
      <Picture sizing="custom" path="ui/scenes/smithy/glow" />
    </node>
    <node name="sparks" y={-120}>
      {Array.from({ length: SPARKS }, () => (
        <node size={[14, 14]} opacity={0}>
          <Picture sizing="custom" path="ui/scenes/smithy/spark" />
        </node>
      ))}
    </node>
    <Anvil />
  </node>
);
