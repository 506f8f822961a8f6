/*
 * Builds a dialog for choosing one of several cards. The view component receives the card prefab,
 * "forces" starts as an empty row, and a choice is reported through onForce before the button
 * calls for onConfirm.
 */
import { Layout, ToggleGroup } from '@/engine';
import { CommandSoliderSelectPopView } from '@/modules/command/CommandSoliderSelectPopView';
import { RateRows } from '@/modules/general/arm/RateRows';
import { DialogFrame, Dim, GoldButton, Note } from '@/theme';
import card from './command_soldier_card';

/**
 * ToggleGroup and Layout share the node "forces", so cards must be its direct children to be
 * spaced 8 apart.
 */
export default (
  <node name="command_solider_select_view" size="full">
    <CommandSoliderSelectPopView _cardPrefab={card} />
    <Dim />
    <DialogFrame name="container" size={[780, 560]} title="统兵" onClose="disposeSelf">
      <node name="forces" y={106}>
        <ToggleGroup check="onForce" />
        <Layout type="horizontal" fits spacing={8} />
      </node>
      <Note name="desc" size={20} y={-40} />
      <node name="rates" y={-84}>
        <RateRows width={160} step={34} number="value" grade="score" />
      </node>
      <GoldButton name="confirm" text="#1696#" size={[180, 58]} y={-208} click="onConfirm" />
    </DialogFrame>
  </node>
);
