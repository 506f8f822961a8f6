/*
 * Builds the monthly sign-in page: a scrolling grid of days on a panel, with buttons to sign in
 * and to make up for missed days. MonthSignInView gets the day cell and the table of months, and
 * answers the buttons through handlers given by name.
 */
import { CurrencyNodes } from '@/core/common/CurrencyNodes';
import { BlockInput } from '@/engine';
import { MonthSignInView } from '@/modules/daily_reward/MonthSignInView';
import {
  GoldButton,
  GreenButton,
  HeadBar,
  Occasion,
  OfferNote,
  OfferTitle,
  Part,
  ScrollArea,
  Text,
  WindowGround,
} from '@/theme';
import item from './month_sign_in_item';

/**
 * A scene and a host for each of twelve months, in order. The position is the only link to a
 * month, so entries can be swapped but not left out.
 */
const MONTHS = [
  ['lanterns', 'xiaoqiao'],
  ['orchard', 'daqiao'],
  ['street', 'sunshangxiang'],
  ['insight', 'caiwenji'],
  ['harbour', 'zhenji'],
  ['market', 'huangyueying'],
  ['granary', 'zhurong'],
  ['fair', 'diaochan'],
  ['tower', 'guanyinping'],
  ['treasure', 'zhenji_luoshui'],
  ['grove', 'xiaoqiao_fengming'],
  ['vault', 'diaochan_baiyue'],
] as const;

/**
 * The list is 990 wide and loses 16 at both sides, which leaves 958. Eleven day cells of 87 take
 * 957 of it with no spacing, so a slightly wider cell or padding would push the last one to the
 * next row.
 */
export default (
  <node name="MonthSignInView" size="full">
    <MonthSignInView _singinItem={item} _months={MONTHS} />
    <BlockInput />
    <WindowGround />
    <Occasion host="" gifts="feast" />
    <OfferTitle name="lb_title" x={-598} y={208} />
    <OfferNote name="signed" label="lb_tips" width={230} x={-483} y={150} />
    <Part part="ui/kit/panelPlain" size={[992, 426]} x={-124} y={-126} />
    <ScrollArea
      name="svg_list"
      size={[990, 330]}
      layout="rows"
      spacing={0}
      padding={16}
      {...{ x: -124, y: -94 }}
    />
    <Text name="missing" text="#activity.missing#" active={false} x={-124} y={-72} />
    <GreenButton
      name="btn_signin_before"
      label="name"
      size={[180, 56]}
      {...{ x: -236, y: -294 }}
      click="_supplementClick"
    />
    <GoldButton
      name="btn_signin"
      text="#5244#"
      size={[200, 56]}
      {...{ x: -24, y: -294 }}
      click="_singinClick"
    />
    <HeadBar title="#5244#" close="btn_close" onClose="disposeSelf">
      <CurrencyNodes />
    </HeadBar>
  </node>
);
