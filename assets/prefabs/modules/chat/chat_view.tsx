/*
 * Builds the chat drawer: channel tabs on the left, messages beside them and the input line below.
 * `ChatView` shares the root node with the whole tree, while `ChatLineList` and `EmojiView` sit on
 * the parts they serve. Taps reach the code through handler names such as `onSend`, so these
 * strings must match methods of the view. Vertical parts are tied to the edges with `Align` and to
 * `DESK`, so the drawer can grow with the screen while the input line keeps its height.
 */
import {
  Align,
  BlockInput,
  Button,
  Layout,
  Picture,
  type PrefabContent,
  RichText,
  Sprite,
  Toggle,
  ToggleGroup,
} from '@/engine';
import { ChatLineList } from '@/modules/chat/ChatLineList';
import { ChatView } from '@/modules/chat/ChatView';
import { EmojiView } from '@/modules/chat/EmojiView';
import { CHAT_PICTURES, LINE_WIDTH } from '@/modules/chat/Speech';
import {
  Appear,
  GoldButton,
  GreenButton,
  InputBox,
  ListArea,
  Note,
  Part,
  RoundButton,
  Text,
} from '@/theme';
import filterLayer from './filter_layer';

/**
 * Content width; `at` subtracts half of it, so `at(336)` is 44. The drawer picture is 26 wider,
 * and its mirrored copy ends at 1, overlapping the drawer's left edge by one unit so that no seam
 * shows.
 */
const WIDTH = 584;
/** Height of the input line at the lower edge. */
const DESK = 79;
/** Channels with the ids of their names; the first one is open at the start. */
const TABS = [
  [1, 40042],
  [2, 40043],
  [3, 40044],
  [4, 40045],
  [13, 40047],
  [14, 40048],
  [15, 40049],
  [5, 40046],
  [12, 40054],
] as const;

/** Converts a distance from the drawer's left edge into a position. */
const at = (x: number) => x - WIDTH / 2;

/**
 * The channel number goes into both the node name and the `check` string: channel 13 becomes
 * `toggle_13` and `tabMenuClick:13`. The node `checkmark` holds a complete second look, 96 by 58,
 * which covers the resting one of 78 by 54. Channel 1 alone starts checked, as the tabs share one
 * `ToggleGroup`.
 */
const Tab = ({ channel, text }: { channel: number; text: string }) => (
  <node name={`toggle_${channel}`} size={[90, 66]}>
    <node size={[78, 54]}>
      <Picture sizing="custom" path="ui/scenes/chat/channelResting" />
      <Text text={text} size={22} color={0xb09a7c} />
    </node>
    <node name="checkmark" size={[96, 58]} x={4}>
      <Appear />
      <Picture sizing="custom" path="ui/scenes/chat/channelChosen" />
      <Text text={text} size={22} color={0xffffcc} x={-7} />
    </node>
    <Toggle check={`tabMenuClick:${channel}`} isChecked={channel === 1} pressScale={1} />
  </node>
);

/** Aligns a part with the middle of the input line. */
const OnDesk = ({ height }: { height: number }) => <Align bottom={(DESK - 3 - height) / 2} />;

/**
 * Input field whose `returned` handler is the same `onSend` that the send button calls. The name
 * `input_content` occurs in both the public and the private input, so look it up through its
 * parent. In the private one, widths 112 and 172 fill the 288 with a gap of 4.
 */
const Line = (props: { name: string; text: string; width: number; x: number; length: number }) => (
  <InputBox
    name={props.name}
    placeholder={props.text}
    size={[props.width, 50]}
    maxLength={props.length}
    returned="onSend"
    x={props.x}
  />
);

/** Layer above the messages, but not above the input line. A tap outside its content closes it. */
const Layer = ({ name, children }: { name: string; children?: PrefabContent }) => (
  <node name={name} size={[WIDTH, 0]} active={false}>
    <Align left={0} top={0} bottom={DESK} />
    {children}
  </node>
);

/** Faces with enough space between them for a finger. */
const face = (
  <node size={[52, 52]}>
    <Sprite sizing="custom" />
  </node>
);

/**
 * The message list is 634 high at the design height: 720 less 4 above and 82 below. `OnDesk` gives
 * a part of height 50 a bottom of 13 and one of 30 a bottom of 23, so both are centred at 38. The
 * face panel leaves 389 between its paddings, and five faces with their gaps need 388; a little
 * more padding would drop one from each row. `filterNode` starts empty, and its content goes to
 * `ChatView` as `_filterPrefab`.
 */
export default (
  <node name="chat_view" size={[WIDTH, 720]}>
    <ChatView _filterPrefab={filterLayer} />
    <Align left={0} top={0} bottom={0} />
    <BlockInput />
    <node name="btn_exit" size={[60, 120]} x={at(603)} y={30}>
      <node size={[42, 108]}>
        <Picture sizing="custom" path="ui/scenes/chat/handle" />
        <Part part="ui/kit/arrow" size={[14, 22]} scale={[-1, 1]} x={-7} y={3} />
      </node>
      <Button click="onExit" />
    </node>
    <node name="below_notch" size={[WIDTH + 26, 720]} scale={[-1, 1]}>
      <Align left={-WIDTH - 25} top={0} bottom={0} />
      <Picture sizing="custom" path="ui/scenes/chat/drawer" />
    </node>
    <node name="drawer" size={[WIDTH + 26, 720]}>
      <Align left={0} top={0} bottom={0} />
      <Picture sizing="custom" path="ui/scenes/chat/drawer" />
    </node>
    <node name="bg" size="full">
      <node name="bg" size="full">
        <node name="channel" size={[90, 0]} anchor={[0.5, 1]}>
          <Align left={0} top={11} />
          <ToggleGroup />
          <Layout fits />
          {TABS.map(([channel, text]) => (
            <Tab channel={channel} text={`#${text}#`} />
          ))}
        </node>
      </node>
    </node>
    <ListArea name="svg" size={[LINE_WIDTH, 634]} layout={null}>
      <Align left={92} top={4} bottom={DESK + 3} />
      <ChatLineList />
    </ListArea>
    <Note name="silence" size={22} x={at(336)} y={60} />
    <GreenButton
      name="btn_corps"
      text="#dialog.cg.join#"
      size={[180, 56]}
      click="onCorps"
      active={false}
      x={at(336)}
    />
    <RoundButton name="btn_filter" radius={26} icon="设置" caption="#40058#" click="onFilter">
      <Align left={19} bottom={DESK + 31} />
    </RoundButton>
    <node name="cur_chat_channel" size={[60, 30]} x={at(48)}>
      <OnDesk height={30} />
      <node name="Background">
        <RichText atlas={CHAT_PICTURES} fontSize={30} lineHeight={30} text={'<img src="101"/>'} />
      </node>
    </node>
    <node name="input_bg" size={[288, 50]} x={at(230)}>
      <OnDesk height={50} />
      <Line name="input_content" text="#40060#" width={288} x={0} length={300} />
    </node>
    <node name="input_bg_private" size={[288, 50]} x={at(230)} active={false}>
      <OnDesk height={50} />
      <Line name="private_receive" text="#40061#" width={112} x={-88} length={12} />
      <Line name="input_content" text="#40060#" width={172} x={58} length={300} />
    </node>
    <RoundButton name="btn_emoji" radius={25} x={at(406)} click="onEmoji">
      <OnDesk height={50} />
      <node>
        <RichText atlas={CHAT_PICTURES} fontSize={34} lineHeight={34} text={'<img src="10"/>'} />
      </node>
    </RoundButton>
    <GoldButton name="btn_send" text="#40059#" size={[122, 50]} x={at(506)} click="onSend">
      <OnDesk height={50} />
    </GoldButton>
    <Layer name="emojiNode">
      <Part part="ui/kit/panelPlain" name="faces" size={[470, 318]} x={at(333)}>
        <Align bottom={6} />
        <BlockInput />
        <Layout
          type="rows"
          paddingLeft={41}
          paddingRight={40}
          paddingTop={22}
          spacingX={32}
          spacingY={22}
        />
        <EmojiView _emojiItem={face} />
      </Part>
    </Layer>
    <Layer name="filterNode" />
  </node>
);
