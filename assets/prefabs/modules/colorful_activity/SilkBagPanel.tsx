import { Layout, Picture, Toggle, ToggleGroup } from '@/engine';
import { HostSpeech } from '@/modules/activity/com/HostSpeech';
import { SilkBagItem } from '@/modules/colorful_activity/SilkBagItem';
import { SilkBagPanel } from '@/modules/colorful_activity/SilkBagPanel';
import {
  GoldButton,
  INK,
  ListRow,
  Occasion,
  OfferTitle,
  ON_PAPER,
  Paper,
  PictureFrame,
  Text,
} from '@/theme';

/** Zhuge Liang's bag of hints: links on the left, and the page of the selected one on the right. */
export default (
  <node name="SilkBagPanel" size="full">
    <SilkBagPanel />
    <node name="place" size="full">
      <Occasion place="insight" host="zhugeliang" gifts="few" />
    </node>
    <OfferTitle text="#colorful.activity.22#" x={-378} y={214} />
    <HostSpeech topic="kit" />
    <node name="togItem" size={[214, 66]} active={false}>
      <SilkBagItem />
      <ListRow size={[214, 66]} />
      <ListRow name="checkmark" kind="selected" size={[214, 66]} />
      <node size={[44, 44]} x={-78}>
        <Picture sizing="custom" path="ui/sign/锦囊" />
      </node>
      <Text name="lb" size={22} outline={3} align="left" width={140} shrink x={-48} />
      <Text
        name="waitSp"
        text="#silk.bag.wait#"
        size={18}
        color={INK.gain}
        outline={4}
        x={76}
        y={20}
      />
      <Toggle />
    </node>
    <node name="tc" size={[214, 430]} anchor={[0.5, 1]} x={-284} y={140}>
      <Layout type="vertical" spacing={10} />
      <ToggleGroup check="onChoose" />
    </node>
    <node name="rightView" x={106} y={-96}>
      <Paper size={[560, 472]} />
      <PictureFrame name="frame" size={[480, 209]} pictureName="sp" y={116} />
      <Text name="title0" text="#3192#" size={22} {...ON_PAPER} align="left" x={-264} y={-10} />
      <Text name="lb0" {...ON_PAPER} align="left" width={440} shrink x={-170} y={-10} />
      <Text name="title1" text="#3193#" size={22} {...ON_PAPER} align="left" x={-264} y={-44} />
      <Text
        name="lb1"
        {...ON_PAPER}
        align="left"
        width={410}
        lineHeight={30}
        anchor={[0, 1]}
        x={-170}
        y={-29}
      />
      <GoldButton name="btn" text="#5335#" size={[170, 56]} y={-192} click="onOpen" />
    </node>
  </node>
);
