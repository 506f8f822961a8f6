/*
 * Dialog listing vassals in five fixed rows, with a message for the case of none. No row prefab is
 * used: VassalsView gets the paths of rows that already exist here.
 */
import { VassalsView } from '@/modules/area/VassalsView';
import {
  DialogFrame,
  Dim,
  HeadFrame,
  ListRow,
  Note,
  Quiet,
  ScrollArea,
  Text,
  Value,
} from '@/theme';

/**
 * Feeds both the row names and their paths, keeping the two in step; renaming the frame or list
 * would break the paths.
 */
const ROWS = [0, 1, 2, 3, 4];

export default (
  <node name="area_vassals" size="full">
    <VassalsView _rows={ROWS.map((row) => `frame/list/view/content/row_${row}`)} />
    <Dim />
    <DialogFrame name="frame" size={[620, 510]} title="#1891#" onClose="disposeSelf" fits="list">
      <ScrollArea name="list" size={[572, 422]} y={-14}>
        {ROWS.map((row) => (
          <ListRow name={`row_${row}`} size={[572, 78]}>
            <HeadFrame name="head" size={62} x={-242} />
            <Text name="name" size={22} align="left" x={-196} />
            <Value name="level" x={56} />
            <Note name="area" size={20} align="right" x={262} />
          </ListRow>
        ))}
      </ScrollArea>
      <Quiet name="nobody" text="#area.vassal.none#" scale={0.56} />
    </DialogFrame>
  </node>
);
