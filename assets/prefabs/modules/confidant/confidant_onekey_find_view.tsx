/*
 * Lays out a form with a number of meetings above a scrolling list of two sections, one for groups
 * of people and one for ladies. Both sections have a check box named toggleAll, so it has to be
 * looked up within its own section. The ladies' part starts with a height of 0; its layout and
 * that of the section around it fit their content, so rows placed there lengthen both. The number
 * takes at most six characters.
 */
import { Layout } from '@/engine';
import { ConfidantOneKeyFindUI } from '@/modules/confidant/search/ConfidantOneKeyFindUI';
import {
  CheckBox,
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  Heading,
  InputBox,
  Note,
  ScrollArea,
  Well,
} from '@/theme';
import row from './ConfidantOneKeyFindItem';

/**
 * Node name and caption of each check box; the place in the list sets its x. With steps of 184
 * from -366 the four stand at -366, -182, 2 and 186. A fifth would start at 370, just 30 short of
 * the right edge of the section, which is 800 wide.
 */
const GROUPS = [
  ['toggleBusiness', '#confidant.find.merchants#'],
  ['toggleRich', '#confidant.find.rich#'],
  ['togglePowerful', '#confidant.find.clans#'],
  ['toggleBigRich', '#confidant.find.richest#'],
] as const;

/** Settings of automatic searches: people to meet, and number of meetings. */
export default (
  <node name="confidant_onekey_find_view" size="full">
    <ConfidantOneKeyFindUI _rowPrefab={row} />
    <Dim />
    <DialogFrame name="frame" size={[880, 610]} y={-14} title="#3514#" close="btnClose">
      <node name="bannerNum" y={222}>
        <Heading text="#confidant.find.times#" width={180} x={-316} />
        <InputBox
          name="editbox"
          kind="number"
          align="center"
          maxLength={6}
          size={[150, 46]}
          x={-132}
        />
        <Note text="#confidant.find.each#" align="left" x={-40} />
      </node>
      <Well size={[812, 368]} y={2} />
      <ScrollArea name="scrollview" size={[800, 356]} spacing={4} y={2}>
        <node name="nodeNpc" size={[800, 112]}>
          <Heading text="#confidant.find.people#" width={180} x={-300} y={30} />
          <CheckBox name="toggleAll" text="#confidant.find.all#" x={-168} y={30} />
          <node name="bar" y={-24}>
            {GROUPS.map(([name, text], index) => (
              <CheckBox name={name} text={text} x={-366 + index * 184} />
            ))}
          </node>
        </node>
        <node name="nodeBeauty" size={[800, 60]}>
          <Layout fits />
          <node name="head" size={[800, 60]}>
            <Heading text="#3382#" width={180} x={-300} />
            <CheckBox name="toggleAll" text="#confidant.find.all#" x={-168} />
          </node>
          <node name="beautyLayout" size={[800, 0]}>
            <Layout type="rows" fits spacing={8} />
          </node>
        </node>
      </ScrollArea>
      <GreenButton name="btnCancel" text="#9#" size={[180, 58]} x={-130} y={-232} />
      <GoldButton name="btnSave" text="#confidant.find.start#" size={[180, 58]} x={130} y={-232} />
    </DialogFrame>
  </node>
);
