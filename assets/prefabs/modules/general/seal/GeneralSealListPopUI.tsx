/*
 * Builds the full-screen seal list: a scrolling list filled from the `card` template, an equip
 * button, and two overlays for buying a seal and sharing one. Both overlays start inactive and
 * come after the main dialog, each with its own shade, so once shown they draw over the list. The
 * buy overlay carries its own component, `SealOffer`, while the share overlay has none and its
 * frame gets no close button.
 */
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { ChatMsgType } from '@/core/enum/ChatEnum';
import { Picture, Sprite } from '@/engine';
import { EffectRows } from '@/modules/general/seal/EffectRows';
import { GeneralSealListPopView } from '@/modules/general/seal/GeneralSealListPopView';
import { SealOffer } from '@/modules/general/seal/SealOffer';
import {
  Chip,
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  Heading,
  INK,
  ListArea,
  Note,
  Rich,
  Text,
  Title,
} from '@/theme';
import card from './GeneralSealBigItem';

/**
 * Each entry gives node name, text key and chat channel, and the channel value travels to the
 * handler inside the click string, as `onChannel:` plus the value. The order sets the place:
 * (index - 1.5) * 126 gives x of -189, -63, 63 and 189, centred on the dialog with gaps of 10
 * between buttons 116 wide.
 */
const CHANNELS = [
  ['btnRegion', '#2016#', ChatMsgType.CHAT_AREA],
  ['btnCountry', '#2014#', ChatMsgType.CHAT_COUNTRY],
  ['btnCorps', '#2015#', ChatMsgType.CHAT_CROPS],
  ['btnServer', '#2013#', ChatMsgType.CHAT_ALL],
] as const;

/**
 * The price text is a sibling of its chip, not a child, so moving the chip means moving
 * `cost_gold` too. The chip is centred at -108 and its picture at -166, which leaves the amount to
 * start at -92.
 */
export default (
  <node name="GeneralSealListPopUI" size="full">
    <GeneralSealListPopView />
    <Dim />
    <DialogFrame
      name="panel"
      size={[960, 640]}
      title="#1749#"
      close="backBtn"
      onClose="disposeSelf"
      y={-14}
    >
      <ListArea name="sv" size={[896, 498]} layout="rows" spacing={12} margin={6} y={26}>
        <SuperScrollView horizontal={false} vertical pfItemTemplate={card} />
      </ListArea>
      <GoldButton name="equipBtn" label="lb" size={[240, 66]} y={-268} click="onEquip" />
    </DialogFrame>
    <node name="buy_node" size="full" active={false}>
      <SealOffer />
      <Dim name="shade" />
      <DialogFrame name="panel" size={[640, 460]} title="#17266#" close="backBtn" onClose="close">
        <node name="icon" size={[200, 200]} x={-186} y={56}>
          <Sprite sizing="custom" />
        </node>
        <Title name="name" size={32} x={-190} y={-66} />
        <Heading text="#17268#" width={340} x={110} y={132} />
        <EffectRows
          name="layout"
          title="lb_name"
          width={320}
          step={34}
          size={20}
          columns={1}
          x={110}
          y={94}
        />
        <Rich name="get_free" size={20} width={560} y={-112} />
        <Note text="#17267#" size={20} x={-216} y={-172} />
        <Chip size={[150, 40]} x={-108} y={-172}>
          <node size={[38, 38]} x={-58}>
            <Picture sizing="custom" path="images/common/icon/res_2" />
          </node>
        </Chip>
        <Text name="cost_gold" size={24} color={INK.gold} x={-92} y={-172} />
        <GoldButton name="btn_buy" text="#70013#" size={[200, 62]} x={160} y={-172} click="onBuy" />
      </DialogFrame>
    </node>
    <node name="nodeShare" size="full" active={false}>
      <Dim name="shade" />
      <DialogFrame name="panel" size={[560, 260]} title="#2063#" close={null}>
        <Text name="lbName" size={24} color={INK.gold} y={50} />
        {CHANNELS.map(([name, text, channel], index) => (
          <GreenButton
            name={name}
            text={text}
            size={[116, 54]}
            x={(index - 1.5) * 126}
            y={-40}
            click={`onChannel:${channel}`}
          />
        ))}
      </DialogFrame>
    </node>
  </node>
);
