import { Toggle } from '@/engine';
import { SupremacyStageItem } from '@/modules/supremacy/SupremacyStageItem';
import { ListRow, Note, RedDot, Text } from '@/theme';

const SIZE = [248, 84] as const;

export default (
  <ListRow name="supremacy_stage_item" size={SIZE}>
    <SupremacyStageItem />
    <Toggle checkMark="selected" pressScale={1} />
    <ListRow kind="selected" name="selected" size={SIZE} />
    <Text name="name" size={24} align="left" x={-108} y={15} />
    <Note name="number" align="right" size={16} x={108} y={17} />
    <Note name="time" align="left" width={210} shrink x={-108} y={-18} />
    <RedDot x={112} y={32} active={false} />
  </ListRow>
);
