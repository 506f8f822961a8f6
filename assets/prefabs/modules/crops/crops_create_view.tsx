/*
 * Lays out a founding dialog with a sign picture on the left and a form on the right. The form
 * runs down one column centred at x 164: a name, some words, the price and the button that calls
 * onCreate. The name box reports each change to onName, while the words box names no change
 * handler.
 */
import { BRUSH_FONT, Label } from '@/engine';
import { CropsCreateView } from '@/modules/crops/CropsCreateView';
import {
  DialogFrame,
  Dim,
  GoldButton,
  Heading,
  InputBox,
  Note,
  PictureFrame,
  Value,
} from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Ends with a slash, so picture names are appended directly.
 */
const SIGNS = 'ui/scenes/corps_list/';

/**
 * The painter's anchor lies 232 from the left and 12 from the bottom of a 300 by 350 picture.
 * Placed at (82, -163), it spans -150 to 150 and -175 to 175, so the picture is still centred in
 * its frame. Change the anchor and the position together.
 */
export default (
  <node name="crops_create_view" size="full">
    <CropsCreateView />
    <Dim />
    <DialogFrame name="board" size={[760, 464]} title="#dialog.cg.found#" onClose="disposeSelf">
      <PictureFrame name="flag" picture={`${SIGNS}workshop`} size={[316, 366]} x={-200} y={-8}>
        <node name="letter" x={-46} y={25}>
          <Label
            fontFamily={BRUSH_FONT}
            fontSize={112}
            gradient={[0xfff7d2, 0xf6d78d, 0xd09a48]}
            outlineWidth={8}
            outlineColor={0x2d0806}
          />
        </node>
        <Pic
          name="painter"
          path={`${SIGNS}painter`}
          size={[300, 350]}
          anchor={[232 / 300, 12 / 350]}
          x={82}
          y={-163}
        />
      </PictureFrame>
      <Heading text="#dialog.cg.found.name#" width={350} x={164} y={142} />
      <InputBox
        name="name_box"
        size={[350, 48]}
        placeholder="#dialog.cg.found.name.hint#"
        maxLength={12}
        changed="onName"
        x={164}
        y={96}
      />
      <Heading text="#dialog.cg.found.words#" width={350} x={164} y={46} />
      <InputBox
        name="words_box"
        kind="lines"
        size={[350, 104]}
        placeholder="#dialog.cg.found.words.hint#"
        maxLength={60}
        x={164}
        y={-28}
      />
      <Note text="#dialog.cg.found.costs#" size={20} x={108} y={-106} />
      <Pic path="images/common/icon/res_1" size={[36, 36]} x={156} y={-106} />
      <Value name="price" size={22} align="left" x={182} y={-106} />
      <GoldButton
        name="create_btn"
        text="#dialog.cg.found.create#"
        size={[220, 58]}
        click="onCreate"
        x={164}
        y={-158}
      />
    </DialogFrame>
  </node>
);
