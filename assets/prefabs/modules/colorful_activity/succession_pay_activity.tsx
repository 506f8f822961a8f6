/*
 * Lays out a full-size activity page with a list of days in the middle, the great gift in a panel
 * beneath it and a dialog for choosing that gift. SuccessionPayView receives the four prefabs for
 * rows, boxes, rewards and choices, so this layout leaves the lists empty. The gift cell and the
 * green button name the same handler, _chooseSuperReward, so either one starts a choice; the
 * dialog's own button names _onSure. Panel, gift and both buttons take their places from GREAT and
 * move together when it changes.
 */
import { Button, Sprite } from '@/engine';
import { HostSpeech } from '@/modules/activity/com/HostSpeech';
import { SuccessionPayView } from '@/modules/colorful_activity/SuccessionPayView';
import {
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  Occasion,
  OfferNote,
  OfferTitle,
  Panel,
  Part,
  Pulse,
  RedButton,
  Rich,
  ScrollArea,
  Stamp,
  Text,
  Title,
} from '@/theme';
import day from './pay_reward_item_ui';
import reward from './SuccessionPayBoxRewardItemUI';
import box from './succession_pay_box_item';
import choice from './succession_pay_super_item';

/** The row of the great gift, below those of the days. */
const GREAT = { x: -18, y: -290 } as const;

/** A tap on it lets the player choose another one. */
const GreatGift = () => (
  <node name="super" size={[92, 92]} x={GREAT.x - 306} y={GREAT.y}>
    <Part part="ui/kit/cellPlus" name="quality" size={[92, 92]} />
    <node name="icon" size={[80, 80]}>
      <Sprite sizing="custom" />
    </node>
    <Part part="ui/kit/cellSelected" name="light" size={[92, 92]}>
      <Pulse />
    </Part>
    <Text name="count" size={22} align="right" outline={4} width={80} shrink x={39} y={-30} />
    <Title name="hint" text="#continue.charge.super#" size={34} align="left" x={66} />
    <Stamp name="geted" text="#3191#" active={false} />
    <Button click="_chooseSuperReward" />
  </node>
);

/**
 * The path in _timeLb follows the node names header, note and time, so renaming one of them breaks
 * the lookup. get_super, the gift's stamp and super_body start inactive, so the page opens with
 * neither a claim button nor the dialog. With GREAT.x at -18, get_super is centred at 116 and
 * choose at 272; both are 142 wide, which leaves 14 between them.
 */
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
        <ScrollArea name="body" size={[790, 282]} x={-18} y={-85} />
      </node>
    </node>
    <node name="header" size="full">
      <OfferNote name="note" label="time" sign="限时" width={450} x={-153} y={158} />
      <Rich name="content" size={20} align="left" width={720} x={-376} y={100} />
      <Panel size={[756, 116]} {...GREAT} />
      <GreatGift />
      <GreenButton
        name="choose"
        text="#continue.charge.choose#"
        size={[142, 56]}
        x={GREAT.x + 290}
        y={GREAT.y}
        click="_chooseSuperReward"
      />
      <GoldButton
        name="get_super"
        text="#5922#"
        size={[142, 56]}
        active={false}
        x={GREAT.x + 134}
        y={GREAT.y}
        click="_onGetSuperReward"
      />
      <RedButton
        name="goto_pay"
        text="#continue.charge.pay#"
        size={[142, 50]}
        x={290}
        y={148}
        click="_goPay"
      />
      <node name="super_body" size="full" active={false}>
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
