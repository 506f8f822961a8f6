/*
 * Lays out the mail window: a list of letters at the left, the opened letter on a sheet in the
 * middle and the actions for the whole mailbox at the right. AllMailView and MailReportMenu sit on
 * the root, while MailLetter sits on the letter node and receives the reward cell to repeat. The
 * list draws its rows from the mail row prefab and takes their size from the same module.
 */
import { CommonHead } from '@/core/common/CommonHead';
import { List } from '@/core/common/List';
import { BlockInput, BRUSH_FONT, Label, Layout, Picture, Sprite } from '@/engine';
import { AllMailView } from '@/modules/mail/AllMailView';
import { MailLetter } from '@/modules/mail/MailLetter';
import { MailReportMenu } from '@/modules/mail/MailReportMenu';
import {
  Divider,
  GoldButton,
  GreenButton,
  Note,
  ON_PAPER,
  Part,
  Rich,
  ScrollArea,
  Text,
  TopTabs,
} from '@/theme';
import row, { MAIL_ROW } from './mail_item';
import reward from './mail_reward_item';

/**
 * Colour of the letter's title, set on the node that holds the label.
 */
const RED_INK = 0x8d2419;
/**
 * Width of the title, the divider and the body of a letter. The body's scroll area is 20 wider,
 * and the text starts at half this width left of centre, at -250, so 10 stay free on each side.
 */
const TEXT_WIDTH = 500;

/** Actions of the window that do not concern a single letter. */
const ACTIONS = (
  <node name="btn_layout" x={500} y={-140}>
    <GoldButton name="btn_one_key_get" text="#812#" size={[212, 60]} click="_oneKeyGet" />
    <GreenButton name="btn_new" text="#979#" size={[212, 60]} y={-74} click="_newMail" />
    <GreenButton name="btn_delall" text="#978#" size={[212, 60]} y={-148} click="_delAllMail" />
  </node>
);

/**
 * Head of the letter: portrait, sender, date and seal. The sender's name may take 284 from x -112,
 * so it ends at 172, just before the seal, whose left edge is at 179; a longer name shrinks.
 */
const SENDER = (
  <node name="sender" y={230}>
    <Part part="ui/kit/cells/0" size={[84, 84]} x={-218} />
    <node name="portrait" x={-218}>
      <node name="icon" size={[74, 74]}>
        <Sprite sizing="custom" />
      </node>
    </node>
    <Text name="caption" text="#17239#" size={20} align="left" x={-164} y={20} {...ON_PAPER} />
    <Text
      name="sender_value"
      size={27}
      align="left"
      width={284}
      shrink
      x={-112}
      y={20}
      {...ON_PAPER}
    />
    <Text name="date" size={18} align="left" x={-164} y={-18} {...ON_PAPER} />
    <Part part="ui/kit/seal" name="seal" size={[74, 74]} x={216}>
      <node name="label" color={0xfbe3b8}>
        <Label fontFamily={BRUSH_FONT} fontSize={31} lineHeight={33} />
      </node>
    </Part>
  </node>
);

/**
 * The box itself stands at x -86, so its children add 86 to be centred on the letter, as the
 * divider does. The button at 262 thus lands at 176, in one column with the reply button of the
 * letter.
 */
const REWARDS = (
  <node name="reward_box" size={[330, 92]} x={-86} y={-184}>
    <Divider name="line" width={TEXT_WIDTH} x={86} y={90} />
    <Text name="reward_tag" text="#4656#" align="left" x={-164} y={68} {...ON_PAPER} />
    <ScrollArea name="reward_list" horizontal size={[330, 92]} spacing={10} />
    <node name="get_box" x={262} y={16}>
      <GoldButton name="btn_get_reward" text="#999#" size={[148, 58]} click="_getReward" />
    </node>
  </node>
);

/**
 * Rows of 80 with 6 between them make steps of 86, so six steps fill the list's height of 516
 * exactly. The scroll area has no layout of its own, because List receives the row size and
 * spacing. The reply button and copy_link lie almost on top of each other, at 176 and 170 across,
 * so they suit different letters and not one at once. The report menu has no height until its
 * fitted layout has entries, and like link_item it starts inactive.
 */
export default (
  <node name="all_mail_ui" size="full">
    <AllMailView />
    <MailReportMenu />
    <BlockInput />
    <node name="desk" size={[1600, 900]}>
      <Picture sizing="custom" path="ui/scenes/mail/desk" />
    </node>

    <Part part="ui/kit/panelPlain" name="mail_list_bg" size={[424, 590]} x={-416} y={-53}>
      <List itemRender={row} itemWidth={MAIL_ROW.width} itemHeight={MAIL_ROW.height} spaceY={6} />
      <ScrollArea name="ScrollView" size={[392, 516]} y={18} layout={null} />
    </Part>
    <Note name="mail_time" x={-416} y={-324} />
    <Note name="tips" text="#990#" size={22} x={-416} y={-40} active={false} />

    <node name="letter" size={[584, 600]} x={88} y={-52}>
      <MailLetter _rewardItem={reward} />
      <Picture sizing="custom" path="ui/scenes/mail/sheet" />
      {SENDER}
      <node name="title_bg" y={166}>
        <node name="mail_title_value" color={RED_INK}>
          <Label
            fontFamily={BRUSH_FONT}
            fontSize={32}
            maxWidth={TEXT_WIDTH}
            shrink
            outlineWidth={1}
            outlineColor={ON_PAPER.outlineColor}
          />
        </node>
      </node>
      <ScrollArea name="content_layout" size={[TEXT_WIDTH + 20, 330]} y={-25}>
        <Rich
          name="content"
          size={21}
          width={TEXT_WIDTH}
          lineHeight={33}
          color={0x3a2114}
          align="left"
          x={-TEXT_WIDTH / 2}
        />
      </ScrollArea>
      {REWARDS}
      <node name="reply_box" x={176} y={-238}>
        <GoldButton name="btn_reply" text="#991#" size={[148, 58]} click="_replayMail" />
      </node>
      <GreenButton
        name="copy_link"
        text="#511#"
        size={[160, 52]}
        x={170}
        y={-240}
        click="onCopyLink"
      />
    </node>
    {ACTIONS}

    <TopTabs
      name="btn_group"
      texts={['#6976#', '#981#', '#980#', '#982#']}
      x={-553}
      y={269}
      check="menuClick"
    />
    <node name="head" size="full">
      <CommonHead title="#mail.title#" />
    </node>

    <Part
      part="ui/kit/panelPlain"
      name="report_menu"
      size={[244, 0]}
      anchor={[0.5, 1]}
      active={false}
    >
      <Layout fits spacing={8} padding={16} />
    </Part>
    <Part part="ui/kit/listRow" name="link_item" size={[212, 50]} active={false}>
      <Text name="label" width={196} shrink />
    </Part>
  </node>
);
