import { BlockInput, Button, Sprite } from '@/engine';
import { HostSpeech } from '@/modules/activity/com/HostSpeech';
import { SuccessionPayView } from '@/modules/colorful_activity/SuccessionPayView';
import {
  DialogFrame,
  Dim,
  GoldButton,
  INK,
  Occasion,
  OfferNote,
  OfferTitle,
  Part,
  Pulse,
  RedButton,
  Rich,
  ScrollArea,
  Stamp,
  Text,
} from '@/theme';
import day from './pay_reward_item_ui';
import reward from './SuccessionPayBoxRewardItemUI';
import box from './succession_pay_box_item';
import choice from './succession_pay_super_item';

/** The great gift lies before the host; a tap on it lets the player choose another one. */
const GreatGift = () => (
  <node name="super" size={[104, 104]} x={490} y={-206}>
    <Part part="ui/kit/cellPlus" name="quality" size={[104, 104]} />
    <node name="icon" size={[90, 90]}>
      <Sprite sizing="custom" />
    </node>
    <Part part="ui/kit/cellSelected" name="light" size={[104, 104]}>
      <Pulse />
    </Part>
    <Text name="count" size={24} align="right" outline={4} width={90} shrink x={44} y={-34} />
    <Text
      name="hint"
      text="#continue.charge.super#"
      size={22}
      color={INK.gold}
      outline={5}
      y={72}
    />
    <Stamp name="geted" text="#3191#" active={false} />
    <Button click="_chooseSuperReward" />
  </node>
);

export default (
  <node name="succession_pay_activity" size="full">
    <SuccessionPayView
      _timeLb="header/note/time"
      _preSuperRewardItem={choice}
      _preBoxItem={box}
      _preBoxRewardItem={reward}
      _listItem={day}
    />
    <node name="place" size="full">
      <Occasion place="vault" host="sunquan" gifts="fortune" />
    </node>
    <OfferTitle text="#colorful.activity.40#" x={-378} y={214} />
    <HostSpeech topic="succession" />
    <node name="bottom">
      <node name="rewards">
        <ScrollArea name="body" size={[790, 417]} x={-18} y={-152} />
      </node>
    </node>
    <node name="header" size="full">
      <OfferNote name="note" label="time" sign="限时" width={450} x={-153} y={158} />
      <Rich name="content" size={20} align="left" width={720} x={-376} y={100} />
      <GreatGift />
      <GoldButton
        name="get_super"
        text="#5922#"
        size={[142, 52]}
        active={false}
        x={490}
        y={-130}
        click="_onGetSuperReward"
      />
      <RedButton
        name="goto_pay"
        text="#continue.charge.pay#"
        size={[190, 58]}
        x={490}
        y={-318}
        click="_goPay"
      />
      <node name="super_body" size="full" active={false}>
        <BlockInput />
        <Dim />
        <DialogFrame
          name="frame"
          size={[520, 330]}
          title="#continue.charge.choose#"
          onClose="_closeSuperBody"
        >
          <ScrollArea name="body" size={[410, 120]} horizontal spacing={40} y={24} />
          <GoldButton name="btn" text="#continue.charge.sure#" y={-108} click="_onSure" />
        </DialogFrame>
      </node>
    </node>
  </node>
);
