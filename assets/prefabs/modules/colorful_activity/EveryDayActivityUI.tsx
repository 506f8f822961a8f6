/*
 * Shows the daily gift with a counter of four digits, a row of rewards and the buttons to pay or
 * collect. EveryDayActivityView gets the time label and the digits as paths, so those node names
 * must stay in step. The stamp geted lies on the same spot as the button get. Four rewards fill
 * the list exactly, 4 * 112 + 3 * 20 = 508, and further ones scroll.
 */
import { Layout } from '@/engine';
import { HostSpeech } from '@/modules/activity/com/HostSpeech';
import { EveryDayActivityView } from '@/modules/colorful_activity/EveryDayActivityView';
import {
  GoldButton,
  Heading,
  Occasion,
  OfferNote,
  OfferTitle,
  Panel,
  Plate,
  RedButton,
  ScrollArea,
  Stamp,
  Text,
  Value,
} from '@/theme';
import item from './EveryDayActivityRewardItem';

/**
 * Plates from left to right, each starting at 0. They fill the header: 4 * 54 + 3 * 8 = 240; a
 * fifth would need 302.
 */
const DIGITS = ['number1', 'number2', 'number3', 'number4'];

/** The gift of the day on its counter, for a payment of any size. */
export default (
  <node name="EveryDayActivityUI" size="full">
    <EveryDayActivityView
      _itemPrefab={item}
      _timeLb="note/time"
      _numbers={DIGITS.map((digit) => `header/${digit}/label`)}
    />
    <node name="place" size="full">
      <Occasion place="treasure" host="daqiao" gifts="feast" />
    </node>
    <OfferTitle text="#colorful.activity.5#" x={-378} y={214} />
    <OfferNote name="note" label="time" sign="限时" x={-213} y={158} />
    <HostSpeech topic="everyday" />
    <Panel size={[740, 414]} x={-18} y={-120}>
      <Heading text="#every.day.gifts#" width={700} y={92} />
    </Panel>
    <Text text="#5288#" size={24} outline={4} align="right" x={-70} y={30} />
    <node name="header" size={[240, 66]} x={72} y={30}>
      <Layout type="horizontal" spacing={8} />
      {DIGITS.map((digit) => (
        <Plate name={digit} size={[54, 66]}>
          <Value name="label" text="0" size={44} />
        </Plate>
      ))}
    </node>
    <node name="rewards">
      <ScrollArea name="body" size={[508, 150]} horizontal spacing={20} x={-18} y={-124} />
    </node>
    <Text name="tips" size={22} outline={4} width={680} shrink x={-18} y={-216} />
    <RedButton name="pay" text="#5281#" size={[190, 58]} x={-130} y={-270} click="onPay" />
    <GoldButton name="get" text="#5282#" size={[190, 58]} x={94} y={-270} click="onGet" />
    <Stamp name="geted" text="#3191#" size={[120, 50]} x={94} y={-270} />
  </node>
);
