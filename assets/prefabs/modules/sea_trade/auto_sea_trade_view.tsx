/*
 * Builds the dialog for automatic sea trade: a framed harbour view with crates on it, an amount
 * button under every hold, and a switch with its explanation.
 */
import { Mask } from '@/engine';
import { AutoSeaTradeView } from '@/modules/sea_trade/AutoSeaTradeView';
import { CRATE_STEP, Crates } from '@/modules/sea_trade/Crates';
import { SailSwitch } from '@/modules/sea_trade/SailSwitch';
import { HOLDS } from '@/rules/seaTrade';
import { DialogFrame, Dim, GreenButton, Note, Part } from '@/theme';
import { Pic } from '@/theme/Pic';

const SCENE = 'ui/scenes/sea_trade/';
/**
 * Cuts a window out of the far larger pictures by means of the mask. The frame adds 16 to each
 * side length and stays outside the masked node, which would clip it.
 */
const VIEW = [748, 290] as const;

/**
 * The buttons use the crates' own step and are centred on the dialog: with three holds the factors
 * would be -1, 0 and 1. Hold numbers sent to `onNum` start at 0.
 */
export default (
  <node name="auto_sea_trade_view" size="full">
    <AutoSeaTradeView />
    <Dim />
    <DialogFrame name="panel" size={[800, 520]} title="#seatrade.auto#" onClose="disposeSelf">
      <node size={VIEW} y={74}>
        <Mask />
        <Pic path={`${SCENE}harbour`} size={[1200, 675]} x={-90} y={-52} />
        <Pic path={`${SCENE}quay`} size={[1200, 675]} x={-90} y={70} />
      </node>
      <Part part="ui/kit/pictureFrame" size={[VIEW[0] + 16, VIEW[1] + 16]} y={74} />
      <Crates name="set_list" y={50} />
      {Array.from({ length: HOLDS }, (_, hold) => (
        <GreenButton
          small
          text="#seatrade.amount#"
          size={[136, 46]}
          click={`onNum:${hold}`}
          x={(hold - (HOLDS - 1) / 2) * CRATE_STEP}
          y={-112}
        />
      ))}
      <SailSwitch x={-340} y={-200} />
      <Note text="#seatrade.auto.about#" align="left" x={-180} y={-200} />
    </DialogFrame>
  </node>
);
