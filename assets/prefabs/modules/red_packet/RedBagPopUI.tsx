/*
 * Builds a page whose states are stacked in one place. The four envelopes, the description dialog
 * and the list dialog all start inactive, so none shows until its node is activated. Both dialogs
 * return through _showStatusNode, while the close button of the head bar disposes of the whole
 * page. Headings and cells of the list come from one COLUMNS table, which keeps them on the same
 * x; only the state cells are placed by hand.
 */
import { CurrencyNodes } from '@/core/common/CurrencyNodes';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { BlockInput, Button, Picture, type PrefabContent } from '@/engine';
import { ActivityEnd } from '@/modules/activity/com/ActivityEnd';
import { ChatTicker } from '@/modules/chat/ChatTicker';
import { RedBagInfoItem } from '@/modules/red_packet/RedBagInfoItem';
import { RedBagPopView } from '@/modules/red_packet/RedBagPopView';
import {
  DialogFrame,
  Dim,
  GoldButton,
  HeadBar,
  INK,
  ListRow,
  OfferTitle,
  Panel,
  Pulse,
  Rich,
  RoundButton,
  ScrollArea,
  Text,
} from '@/theme';

/**
 * Joined straight onto picture names, so the slash at the end is needed: with square it gives
 * ui/scenes/red_packet/square.
 */
const SCENES = 'ui/scenes/red_packet/';

/**
 * Packets share one position and are meant to show one at a time.
 */
interface PacketProps {
  /**
   * Has to differ between packets, since names further in, such as lb and rt, recur and are unique
   * only within their packet.
   */
  name: string;
  /**
   * Picks the picture: true gives envelope/open, and leaving it out gives envelope/shut.
   */
  isOpen?: boolean;
  /**
   * Comes after the envelope picture and so lies on top of it. Positions count from the packet's
   * node at y = -6, so a sentence at -168 ends up at -174.
   */
  children: PrefabContent;
}

/** A state of the page: a large envelope with something on it. */
const Packet = ({ name, isOpen = false, children }: PacketProps) => (
  <node name={name} y={-6} active={false}>
    <node size={[380, 510]}>
      <Picture sizing="custom" path={`${SCENES}envelope/${isOpen ? 'open' : 'shut'}`} />
    </node>
    {children}
  </node>
);

/** A sentence on the envelope. */
const Sentence = ({ size = 22, y }: { size?: number; y: number }) => (
  <node name="bg" y={y}>
    <Rich name="rt" size={size} width={250} lineHeight={size * 1.5} />
  </node>
);

/** The columns of the list: name, title, place. */
const COLUMNS = [
  ['time', '发放时间', -340],
  ['state', '状态', -210],
  ['kind', '种类', -90],
  ['total', '总量', 40],
  ['left', '剩余个数', 190],
  ['mine', '抢到数量', 330],
] as const;
/**
 * Row size for the template, whose width the list shares. With a spacing of 6, seven rows take 400
 * of the list's 430, and an eighth would need 458.
 */
const ROW = [800, 52] as const;

/**
 * The row template skips the state column when it makes its texts, because sp0 and sp1 stand there
 * instead. Their x of -210 repeats the number in COLUMNS, so the column moves only if all three
 * change. itemNode is inactive and lies beside the scroll area, which itself starts empty. HeadBar
 * comes last so that it stays above the dims of both dialogs. Three close buttons share the name
 * btnClose, so a search by name has to start from the right parent.
 */
export default (
  <node name="RedBagPopUI" size="full">
    <RedBagPopView />
    <ActivityEnd type={ACTIVITY_TYPE.HONGBAO} />
    <BlockInput />
    <node size={[1600, 900]}>
      <Picture sizing="custom" path={`${SCENES}square`} />
    </node>

    <node name="statusNode" size="full">
      <Packet name="nodeWill">
        <Text text="#redEnvelope.next#" size={24} color={INK.gold} outline={4} y={-40} />
        <OfferTitle name="lb" size={46} anchor={[0.5, 0.5]} y={-92} />
        <Sentence y={-168} />
      </Packet>
      <Packet name="nodeGet">
        <node size={[300, 300]} y={-34}>
          <Picture sizing="custom" path="ui/scenes/boards/blaze" />
          <Pulse />
        </node>
        <node name="btnGet" size={[190, 190]} y={-34}>
          <Picture sizing="custom" path={`${SCENES}seal`} />
          <Button click="_getRedBagEvent" />
        </node>
        <Text name="lb" size={24} color={INK.gold} outline={4} y={-172} />
      </Packet>
      <Packet name="nodeGot" isOpen>
        <Sentence size={28} y={-90} />
      </Packet>
      <Packet name="nodeOver">
        <Text text="#5900#" size={24} color={INK.gold} outline={4} y={-60} width={250} />
        <Text text="#5901#" size={20} outline={4} y={-130} width={240} />
      </Packet>
      <Panel name="downCDNode" size={[260, 130]} x={-440} y={190}>
        <Text text="#5897#" size={22} color={INK.sand} y={28} />
        <Text name="lbDes" size={36} color={INK.gold} y={-20} />
      </Panel>
      <node name="buttons" x={566} y={120}>
        <RoundButton
          name="btnRefesh"
          colour="green"
          icon="刷新"
          caption="#5894#"
          y={96}
          click="_refreshClickEvent"
        />
        <RoundButton
          name="btnCheck"
          colour="red"
          icon="记录"
          caption="#5895#"
          click="_checkClickEvent"
        />
        <RoundButton name="btnDesc" icon="help" caption="#5896#" y={-96} click="_descClickEvent" />
      </node>
      <ChatTicker x={-400} y={-300} />
    </node>

    <node name="descNode" size="full" active={false}>
      <Dim />
      <DialogFrame size={[640, 400]} title="#11058#" close={null}>
        <Rich text="#5905#" align="left" width={560} lineHeight={32} x={-280} y={26} />
      </DialogFrame>
      <GoldButton name="btnClose" text="#2606#" y={-146} click="_showStatusNode" />
    </node>

    <node name="listNode" size="full" active={false}>
      <Dim />
      <DialogFrame size={[880, 560]} title="#5895#" close="btnClose" onClose="_showStatusNode">
        {COLUMNS.map(([, title, x]) => (
          <Text text={title} color={INK.gold} x={x} y={206} />
        ))}
      </DialogFrame>
      <ScrollArea name="sv" size={[ROW[0], 430]} spacing={6} y={-34} />
      <ListRow name="itemNode" size={ROW} active={false}>
        <RedBagInfoItem />
        {COLUMNS.filter(([name]) => name !== 'state').map(([name, , x]) => (
          <Text name={name} x={x} />
        ))}
        <Text name="sp0" text="#redEnvelope.open#" color={INK.gain} x={-210} />
        <Text name="sp1" text="#redEnvelope.over#" color={INK.dim} x={-210} />
      </ListRow>
    </node>

    <HeadBar title="#5893#" close="btnClose" onClose="disposeSelf">
      <CurrencyNodes />
    </HeadBar>
  </node>
);
