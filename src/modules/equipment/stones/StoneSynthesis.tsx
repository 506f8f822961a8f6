/*
 * Lays out the panel in which stones are composed: three rows, a drop-down menu that they share,
 * and a box for the number to make. `StoneSynthesisBox` finds its rows and menu entries by the
 * paths built here, so node names such as `g1` and `entry_0` have to agree with them. A tap passes
 * the handler's name and, after the colon, the row or place, which arrives there as a string.
 * Panel, menu and number box all start inactive; the scripts switch on the menu and the box.
 */
import { onPage } from '@/core/common/onPage';
import { BlockInput, Button } from '@/engine';
import {
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  INK,
  ItemFrame,
  Note,
  Part,
  RedButton,
  Rich,
  StepButton,
  Text,
  Tooltip,
  Value,
  Well,
} from '@/theme';
import { StoneComposeBox } from './StoneComposeBox';
import { StoneMenuEntry } from './StoneMenuEntry';
import { StoneRow } from './StoneRow';
import { StoneSynthesisBox } from './StoneSynthesisBox';

/**
 * Indexes of the rows from 0, while their nodes are named from 1: index 2 is `g3`, at y = 106 -
 * 114 * 2 = -122. The same index picks an entry of `RATES` in `StoneSynthesisBox`, so a row needs
 * a rate there.
 */
const ROWS = [0, 1, 2];
/**
 * Places in the menu, the topmost first. Their number is also the limit on the stones that
 * `StoneSynthesisBox` offers, as it cuts its list to the length of `_entries`.
 */
const ENTRIES = [0, 1, 2, 3];
/**
 * Height of a menu entry with its gap: the entry itself is 50 high and 4 stay free. Four entries
 * make a menu of 54 * 4 + 24 = 240, with their centres at 81, 27, -27 and -81.
 */
const ENTRY = 54;

/** A stone that can be changed for another of its kind, and what some of it become. */
const Row = ({ index }: { index: number }) => (
  <Well name={`g${index + 1}`} size={[640, 104]} y={106 - 114 * index}>
    <StoneRow />
    <node name="left" size={[270, 90]} x={-178}>
      <ItemFrame name="frame" size={80} x={-86} />
      <Text name="name" size={22} align="left" width={130} shrink x={-34} />
      <Part part="ui/kit/arrow" name="btn_select" size={[20, 20]} angle={-90} x={116} />
      <Button click={`_touchItemCallBack:${index}`} />
    </node>
    <Note text="#1619#" x={16} y={18} />
    <Value name="haveValue" size={22} width={130} shrink x={16} y={-14} />
    <Part part="ui/kit/arrow" size={[22, 22]} x={88} />
    <ItemFrame name="next" size={80} x={146} />
    <RedButton
      name="btnHc"
      small
      text="#1620#"
      size={[110, 50]}
      x={254}
      click={`_btnHcCallBack:${index}`}
    />
  </Well>
);

/** Choice of the number of stones to compose. */
const ComposeBox = () => (
  <node name="hcBox" size="full" active={false}>
    <StoneComposeBox />
    <Dim name="hiddleHc">
      <Button click="close" pressScale={1} />
    </Dim>
    <DialogFrame name="panel" size={[520, 350]} title="#1618#" close={null}>
      <BlockInput />
      <ItemFrame name="frame" size={92} x={-178} y={78} />
      <Text name="name" size={24} align="left" x={-112} y={98} />
      <Note name="num" size={20} align="left" x={-112} y={62} />
      <StepButton name="down" part="stepMinus" click="_downNum" x={-112} y={-4} />
      <Part part="ui/kit/field" size={[120, 46]} x={-20} y={-4} />
      <Text name="lblHcNum" size={24} x={-20} y={-4} />
      <StepButton name="up" part="stepPlus" click="_addNum" x={72} y={-4} />
      <GreenButton name="max" small text="#2071#" size={[84, 46]} click="_maxNum" x={150} y={-4} />
      <Rich name="tips" size={20} color={0xc9fddb} width={470} y={-56} />
      <GreenButton name="cancel" text="#1415#" click="close" x={-100} y={-118} />
      <GoldButton name="submit" text="#1696#" click="_submitHc" x={100} y={-118} />
    </DialogFrame>
  </node>
);

/** The panel in which stones are composed, over the tab that it belongs to. */
export const StoneSynthesis = () => (
  <node name="stoneSynthesis" size={[1600, 900]} {...onPage(640, 360)} active={false}>
    <StoneSynthesisBox
      _items={ROWS.map((index) => `panel/g${index + 1}`)}
      _entries={ENTRIES.map((place) => `panel/selectMenu/entry_${place}`)}
    />
    <Dim />
    <DialogFrame
      name="panel"
      size={[700, 430]}
      title="#1618#"
      close="exit"
      onClose="pageBtnClick:exitSynthesisBox"
    >
      {ROWS.map((index) => (
        <Row index={index} />
      ))}
      <Tooltip name="selectMenu" size={[210, ENTRY * ENTRIES.length + 24]} x={62} active={false}>
        <BlockInput />
        {ENTRIES.map((place) => (
          <Part
            part="ui/kit/listRow"
            name={`entry_${place}`}
            size={[186, ENTRY - 4]}
            y={((ENTRIES.length - 1) / 2 - place) * ENTRY}
          >
            <StoneMenuEntry />
            <Text name="name" color={INK.cream} />
            <Button click={`_smenuClickCallBack:${place}`} />
          </Part>
        ))}
      </Tooltip>
    </DialogFrame>
    <ComposeBox />
  </node>
);
