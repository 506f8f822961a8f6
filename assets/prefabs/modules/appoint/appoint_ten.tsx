/*
 * Full-screen result of a draw: chest, beams of light and a table of prizes, with buttons to
 * confirm or draw again and a box to skip the animation. Both buttons start without captions.
 * Toasts and power changes have a place of their own at the top.
 */
import { onScreen } from '@/core/common/onScreen';
import { PowerPlace } from '@/core/common/PowerPlace';
import { ToastPlace } from '@/core/common/ToastPlace';
import { BlockInput, Picture, Sprite } from '@/engine';
import { AppointTen } from '@/modules/appoint/AppointTen';
import { PrizeTable } from '@/modules/appoint/com/PrizeTable';
import { CheckBox, GoldButton, GreenButton, TitlePlaque } from '@/theme';
import item from './appoint_ten_item';

/**
 * Shared by both chests, so one can take the other's place without a jump in size.
 */
const CHEST = [260, 170] as const;

/**
 * At the start boxMove shows in the middle while box is hidden 275 lower and the beams have
 * opacity 0. The beams are pinned 280 above their lower edge, 900 * 28 / 90, so scaling or turning
 * them keeps that point at y = 616, by the lower chest.
 */
export default (
  <node name="appoint_ten" size="full">
    <AppointTen />
    <BlockInput />
    <node name="ground" size={[1600, 900]}>
      <Picture sizing="custom" path="ui/scenes/draw/ground" />
    </node>
    <node
      name="beams"
      size={[1200, 900]}
      anchor={[0.5, 28 / 90]}
      opacity={0}
      {...onScreen(640, 616)}
    >
      <Picture sizing="custom" path="ui/scenes/draw/beams" />
    </node>
    <PrizeTable name="prizes" card={item} {...onScreen(640, 325)} />
    <node name="box" size={CHEST} active={false} {...onScreen(640, 635)}>
      <Sprite sizing="custom" />
    </node>
    <node name="boxMove" size={CHEST} {...onScreen(640, 360)}>
      <Sprite sizing="custom" />
    </node>
    <TitlePlaque name="tenAppoint" {...onScreen(140, 42)} />
    <node {...onScreen(640, 35)}>
      <ToastPlace sinks={46} />
      <PowerPlace isLater />
    </node>
    <GreenButton name="confirm" size={[180, 58]} click="confirm" {...onScreen(366, 656)} />
    <GoldButton name="continue" size={[212, 58]} click="appoint" {...onScreen(914, 656)}>
      <node name="appointToken" size={[36, 36]} x={-78} y={1}>
        <Picture sizing="custom" path="ui/sign/token" />
      </node>
    </GoldButton>
    <CheckBox
      name="skip"
      text=""
      label="skip_text"
      check="skipAnim"
      outline={4}
      {...onScreen(1110, 656)}
    />
  </node>
);
