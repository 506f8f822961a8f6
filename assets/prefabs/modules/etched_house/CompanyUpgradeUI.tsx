/*
 * Builds the page on which a stamp is upgraded. CompanyUpgradeView gets the stamp prefab and the
 * path of the shelf's content. The board shows the stamp before and after side by side, with the
 * two prices and the button beneath.
 */
import { onPage } from '@/core/common/onPage';
import { Picture, Sprite } from '@/engine';
import { CompanyUpgradeView } from '@/modules/etched_house/CompanyUpgradeView';
import { EtchedPage, Shelf, ShownStamp } from '@/modules/etched_house/EtchedPage';
import { StampSide } from '@/modules/etched_house/StampSide';
import { Chip, GoldButton, INK, Note, Panel, Part, Text, Value, Well } from '@/theme';
import stampItem from './company_stamp_item';

/** A stamp before or after the work. */
const Side = ({ name, x, gain }: { name: string; x: number; gain: number }) => (
  <Well name={name} size={[276, 100]} x={x} y={46}>
    <StampSide />
    <Part part="ui/kit/cells/0" name="spQuality" size={[76, 76]} x={-88} />
    <node name="spIcon" size={[66, 66]} x={-88}>
      <Sprite sizing="custom" />
    </node>
    <Text name="lbName" size={22} align="left" width={166} shrink x={-38} y={18} />
    <Note name="lbAttr" align="left" x={-38} y={-18} />
    <Text name="lbVal" color={gain} align="left" x={10} y={-18} />
  </Well>
);

/**
 * Width is fixed here: the icon spans -63 to -33 and the text -29 to 57, inside the edge at 66.
 */
const Price = ({ name, picture, x }: { name: string; picture: string; x: number }) => (
  <Chip name={name} size={[132, 36]} x={x} y={-56}>
    <node size={[30, 30]} x={-48}>
      <Picture sizing="custom" path={picture} />
    </node>
    <Value name="value" width={86} shrink x={14} />
  </Chip>
);

/**
 * Both sides share one layout and differ only in the value's colour. Their inner edges lie at -24
 * and 24, which leaves room for the arrow of 30. The path in _listNode starts with the shelf's
 * name, stamps, so renaming the shelf cuts the view off from its list.
 */
export default (
  <EtchedPage name="CompanyUpgradeUI">
    <CompanyUpgradeView _itemPrefab={stampItem} _listNode="stamps/list/view/content" />
    <ShownStamp />
    <Panel name="board" size={[642, 226]} {...onPage(640, 594)}>
      <Side name="before" x={-162} gain={INK.cream} />
      <Part part="ui/kit/arrow" size={[30, 30]} y={46} />
      <Side name="after" x={162} gain={INK.gain} />
      <Note text="#smithy.cost#" align="left" x={-298} y={-56} />
      <Price name="coin" picture="images/common/icon/res_1" x={-180} />
      <Price name="jade" picture="images/common/icon/res_16" x={-38} />
      <GoldButton
        name="btnUpgrade"
        text="#etched.engrave#"
        size={[250, 64]}
        click="onUpgrade"
        x={172}
        y={-56}
      />
    </Panel>
    <Shelf name="stamps" title="#smithy.stamps#" hint="#etched.noPlain#" {...onPage(157, 416)} />
  </EtchedPage>
);
