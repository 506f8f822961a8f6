/*
 * Composes the page where the player invests money: a street scene with its host, the sum invested
 * so far, a list of offers under a band of column titles, and a help popup. `InvestMoneyView` gets
 * the row prefab and the path of the remaining time, which stands inside the popup and not on the
 * page itself. The popup starts inactive; its frame is given no close action, so closing goes
 * through the gold button and `onCloseDesc`.
 */
import { HostSpeech } from '@/modules/activity/com/HostSpeech';
import { InvestMoneyView } from '@/modules/investment/InvestMoneyView';
import {
  ColumnBand,
  DialogFrame,
  Dim,
  GoldButton,
  Occasion,
  OfferNote,
  OfferTitle,
  ON_PAPER,
  Paper,
  RoundButton,
  ScrollArea,
  Text,
} from '@/theme';
import item from './InvestMoneyItem';

/**
 * Title and x of each column. The positions go with the layout of `InvestMoneyItem`: 290 is also
 * where it puts its button and stamp, so move them together.
 */
const COLUMNS = [
  ['#invest.house#', -200],
  ['#invest.gain#', 20],
  ['#allactivity.operation#', 290],
] as const;

/** The street of the merchants, with the richest of them. */
export default (
  <node name="InvestMoneyView" size="full">
    <InvestMoneyView _itemPrefab={item} _timeLb="desc_pop/frame/left_time" />
    <node name="place" size="full">
      <Occasion place="street" host="mizhu" gifts="fortune" />
    </node>
    <OfferTitle text="#colorful.activity.20#" x={-378} y={214} />
    <HostSpeech topic="invest" />
    <Text text="#invest.invested#" outline={4} align="left" x={-376} y={152} />
    <OfferNote name="invested" label="money" sign="黄金" width={170} x={-156} y={152} />
    <RoundButton
      name="desc_btn"
      radius={29}
      icon="help"
      caption="#colorful.help#"
      x={592}
      y={250}
      click="onDesc"
    />
    <ColumnBand y={110}>
      {COLUMNS.map(([title, x]) => (
        <Text text={title} size={18} color={0xffcc66} x={x} />
      ))}
    </ColumnBand>
    <ScrollArea name="scroll" size={[790, 450]} x={-18} y={-135} />
    <node name="desc_pop" size="full" active={false}>
      <Dim />
      <DialogFrame name="frame" size={[660, 400]} title="#5155#" close={null}>
        <Paper size={[600, 200]} y={34} />
        <Text
          name="desc_0"
          text="#5163#"
          {...ON_PAPER}
          align="left"
          width={550}
          lineHeight={34}
          x={-275}
          y={34}
        />
        <Text name="left_time" text="#5162#" y={-90} />
        <GoldButton name="close_btn" text="#5161#" y={-146} click="onCloseDesc" />
      </DialogFrame>
    </node>
  </node>
);
