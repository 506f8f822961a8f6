/*
 * Asks for confirmation of a cost in a small dialog with four cells, a check box and two buttons.
 * The view gets the paths of the icons and counts instead of nodes, so the names panel, layout,
 * node0 to node3, sp and num are part of a contract: renaming one breaks its path.
 */
import { Sprite } from '@/engine';
import { GeneralFeastTips } from '@/modules/general/feast/GeneralFeastTips';
import { CheckBox, DialogFrame, Dim, EmptyCell, GoldButton, GreenButton, INK, Text } from '@/theme';

const STEP = 128;
/**
 * Indexes that feed both the paths and the nodes. The 1.5 in the layout is their mean and puts the
 * cells at -192, -64, 64 and 192; another number of cells needs another mean.
 */
const COSTS = [0, 1, 2, 3];

export default (
  <node name="GeneralFeastTips" size="full">
    <GeneralFeastTips
      _icons={COSTS.map((cost) => `panel/layout/node${cost}/sp`)}
      _counts={COSTS.map((cost) => `panel/layout/node${cost}/num`)}
    />
    <Dim />
    <DialogFrame name="panel" size={[620, 400]} title="#4144#" close={null}>
      <Text text="#80058#" size={24} y={116} />
      <node name="layout" y={28}>
        {COSTS.map((cost) => (
          <node name={`node${cost}`} x={(cost - 1.5) * STEP}>
            <EmptyCell name="spbg" size={96} />
            <node name="sp" size={[92, 80]}>
              <Sprite sizing="custom" />
            </node>
            <Text name="num" size={22} color={INK.gold} outline={3} y={-62} />
          </node>
        ))}
      </node>
      <CheckBox name="tip_toggle" text="#2814#" x={-86} y={-84} />
      <GreenButton
        name="cancel"
        text="#2686#"
        size={[180, 58]}
        x={-128}
        y={-142}
        click="disposeSelf"
      />
      <GoldButton
        name="confirm"
        text="#2606#"
        size={[180, 58]}
        x={128}
        y={-142}
        click="onConfirm"
      />
    </DialogFrame>
  </node>
);
