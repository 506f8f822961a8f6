/*
 * Builds the dialog listing a legion's cities, with the row handed to LegionHaveDetialView and an
 * inactive message for an empty list.
 */
import { ReuseScrollCtl } from '@/core/common/ReuseScrollCtl';
import { ScrollView } from '@/engine';
import { LegionHaveDetialView } from '@/modules/new_world/legion/LegionHaveDetialView';
import { DialogFrame, Dim, GoldButton, ListArea, Note, Quiet } from '@/theme';
import row from './legion_occupy_item';

/**
 * Heading text and x. Dialog and list share their centre, so share and score simply repeat the
 * row's offsets 106 and 226.
 */
const COLUMNS = [
  ['#legion.city.name#', -140],
  ['#legion.city.share#', 106],
  ['#legion.city.score#', 226],
] as const;

/** Number of visible rows. */
const ROWS = 6;

/**
 * The list is 6 * 70 = 420 high around 12, so it runs from 222, below the headings at 240, down to
 * -198, above the button. The 70 must stay equal to the row's height for whole rows to show.
 */
export default (
  <node name="new_world_legion_occupancy" size="full">
    <LegionHaveDetialView _occItem={row} />
    <Dim />
    <DialogFrame
      name="container"
      size={[640, 618]}
      title="#legion.info.all#"
      close="backBtn"
      onClose="disposeSelf"
    >
      {COLUMNS.map(([text, x]) => (
        <Note text={text} x={x} y={240} />
      ))}
      <ListArea name="scroll" size={[592, ROWS * 70]} y={12}>
        <ScrollView horizontal={false} vertical />
        <ReuseScrollCtl />
      </ListArea>
      <Quiet name="nothing" text="#legion.city.none#" scale={0.56} active={false} />
      <GoldButton name="btn_ok" text="#8#" size={[180, 58]} click="disposeSelf" y={-250} />
    </DialogFrame>
  </node>
);
