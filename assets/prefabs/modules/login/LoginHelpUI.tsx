/*
 * Lists three contacts over the title scene, one row each, built from a table.
 */
import { BlockInput } from '@/engine';
import { LoginHelpView } from '@/modules/login/LoginHelpView';
import { TitleScene } from '@/modules/login/TitleScene';
import { DialogFrame, Divider, GoldButton, ListRow, Note, Text, Well } from '@/theme';

/**
 * Each entry holds the row's node name, the title on the left and the value on the right, in that
 * order.
 */
const CONTACTS = [
  ['spTips1', '#24000#', '#24001#'],
  ['spTips2', '#24002#', '#24003#'],
  ['spTips3', '#24004#', '#24005#'],
] as const;

/**
 * Rows step down by 76 from y 110, so they stand at 110, 34 and -42 with a gap of 8 between them.
 * The second row shares its centre with the Well, so a fourth row would run out of it.
 */
export default (
  <node name="LoginHelpUI" size="full">
    <LoginHelpView />
    <BlockInput />
    <TitleScene shaded />
    <DialogFrame name="container" title="#24006#" close={null} size={[560, 420]} y={-106}>
      <Well name="ui_a_bg1" size={[500, 248]} y={34} />
      {CONTACTS.map(([name, title, value], index) => (
        <ListRow name={name} size={[476, 68]} y={110 - index * 76}>
          <Note name="title" text={title} size={20} align="left" x={-214} />
          <Text name="value" text={value} size={22} align="right" x={214} />
        </ListRow>
      ))}
      <Divider name="ui_popup_line_1" width={440} y={-106} />
      <GoldButton name="btnOK" text="#8#" size={[180, 58]} y={-154} click="disposeSelf" />
    </DialogFrame>
  </node>
);
