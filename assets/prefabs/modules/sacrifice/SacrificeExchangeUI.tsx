/*
 * Builds the altar's shop, with a shopkeeper scene and the player's points at the left, a list of
 * goods at the right, and a strip of details below the list. The list starts empty, and its item
 * prefab goes to `SacrificeExchangeUI`. The strip shows icon, name, number, price and condition
 * next to the button that calls `onExchange`.
 */
import { Sprite } from '@/engine';
import { ShopKeeper } from '@/modules/colorful_activity/ShopKeeper';
import { SacrificeExchangeUI } from '@/modules/sacrifice/SacrificeExchangeUI';
import { DialogFrame, Dim, GoldButton, Note, Part, ScrollArea, Text, Value } from '@/theme';
import { Pic } from '@/theme/Pic';
import item from './SacrificeExchangeItem';

/**
 * Ends in a slash because the picture names are appended directly.
 */
const SCENE = 'ui/scenes/sacrifice/';
/**
 * Width of both the list and the detail strip, which keeps their edges aligned. Seven items of 101
 * with six gaps of 5 take 737, so one unit more per item would break the row of seven.
 */
const GOODS = 738;

interface FactProps {
  name: string;
  text: string;
  x: number;
  y: number;
  /** Left edge of the value. */
  from: number;
}

/**
 * The value node has the same name in every fact, so it is told apart by its parent, as in
 * `nameBar/value`. `from` is relative to the caption: `nameBar` at -242 with 56 starts its value
 * at -186.
 */
const Fact = ({ name, text, x, y, from }: FactProps) => (
  <node name={name} x={x} y={y}>
    <Note text={text} align="left" />
    <Text name="value" size={21} align="left" width={200} shrink x={from} />
  </node>
);

/** Shop of the altar, which takes the points earned by gifts. */
export default (
  <node name="SacrificeExchangeUI" size="full">
    <SacrificeExchangeUI _itemPrefab={item} />
    <Dim />
    <DialogFrame
      name="panel"
      size={[1110, 590]}
      y={-22}
      title="#5428#"
      titleName="exchange_title"
      close="btnClose"
      onClose="onClose"
    >
      <ShopKeeper words="#sacrifice.shop.greeting#">
        <Pic path={`${SCENE}altar`} size={[1280, 720]} x={-88} y={10} />
        <Pic path={`${SCENE}priest`} size={[224, 400]} y={-34} />
      </ShopKeeper>
      <Note text="#7641#" align="left" x={-524} y={-240} />
      <Value name="points" size={26} align="right" width={170} shrink x={-264} y={-240} />
      <node name="goods" x={146} y={48}>
        <ScrollArea name="scroll" size={[GOODS, 318]} layout="rows" spacing={5} />
      </node>
      <Part part="ui/kit/panelPlain" name="property" size={[GOODS, 134]} x={146} y={-196}>
        <Part part="ui/kit/cells/0" name="iconBg" size={[96, 96]} x={-306} />
        <node name="icon" size={[84, 84]} x={-306}>
          <Sprite sizing="custom" />
        </node>
        <Fact name="nameBar" text="#6244#" x={-242} y={34} from={56} />
        <Fact name="numBar" text="#66#" x={-242} y={0} from={56} />
        <Note name="timesDesc" align="left" x={-242} y={-34} />
        <Fact name="donateBar" text="#7648#" x={10} y={20} from={122} />
        <Fact name="conditionBar" text="#1844#" x={10} y={-20} from={56} />
        <GoldButton name="exchange" text="#3728#" size={[116, 56]} click="onExchange" x={298} />
      </Part>
    </DialogFrame>
  </node>
);
