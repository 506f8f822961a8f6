import { Layer, Layout } from '@/engine';
import { INK, Panel, Text, Title, Tooltip, Well } from '@/theme';

/** Offset from the middle of the painting to that of the ground. */
const GROUND = { x: -4, y: -34 } as const;
const LIST_X = 554;

/**
 * Common parts of formation screens on their painting of 1224 × 568: the ground, the strength of
 * the selected formation, and the list of all formations.
 */
export const FormationStage = ({ y = 0 }: { y?: number }) => (
  <node name="stage" y={y}>
    <node name="formationInfoNode">
      <node name="listNode" {...GROUND} />
      <node name="plates">
        <Layer />
      </node>
      <Panel name="spBg" size={[300, 104]} x={-316} y={218}>
        <Title name="typeLb" size={40} align="left" x={-126} y={18} />
        <Text name="lvLb" size={22} color={INK.gold} align="right" x={104} y={16} />
        <Text text="级" size={22} color={INK.gold} align="right" x={128} y={16} />
        <Text name="upLb" color={INK.gain} align="left" x={-126} y={-24} />
      </Panel>
    </node>
    <Well name="formationListNode" size={[104, 560]} x={LIST_X}>
      <Text text="#1340#" size={20} color={INK.heading} y={260} />
      <node name="listNode" size={[70, 0]} anchor={[0.5, 1]} y={244}>
        <Layout fits spacing={4.5} />
      </node>
    </Well>
    <Tooltip name="infoDescNode" size={[280, 116]} x={LIST_X - 204} y={200} active={false}>
      <Text text="#80073#" size={22} color={INK.heading} y={34} />
      <Text name="lb" width={250} lineHeight={28} y={-18} />
    </Tooltip>
  </node>
);
