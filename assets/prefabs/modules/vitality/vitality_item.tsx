/*
 * Lays out one task row for the list of the vitality window. The static parts hold places and
 * styles, while VitalityItem on the root gives the code behind them and answers both buttons. Two
 * prizes stand side by side, the first with no picture chosen here, the second with a fixed one.
 */
import { Picture } from '@/engine';
import { VitalityItem } from '@/modules/vitality/VitalityItem';
import { GoldButton, INK, Note, OfferRow, RedButton, Text } from '@/theme';

/** Reward of a task: a picture and its number. */
const Prize = ({ name, path = '', x }: { name: string; path?: string; x: number }) => (
  <node name={name} size={[48, 48]} x={x}>
    <Picture sizing="custom" path={path} />
    <Text name="count" size={21} color={INK.gold} outline={3} align="left" x={28} />
  </node>
);

/**
 * The buttons "get" and "goto" share one size and one place at x 282, so just one of them may be
 * active at a time. The row starts with "goto" shown and "get" hidden.
 */
export default (
  <OfferRow name="vitality_item">
    <VitalityItem />
    <node name="icobox" x={-252}>
      <node name="ico" size={[58, 58]}>
        <Picture sizing="custom" />
      </node>
    </node>
    <node name="layout">
      <Text name="desc" size={22} outline={3} align="left" width={196} shrink x={-214} y={14} />
    </node>
    <Note name="tips" size={19} outline={3} align="left" x={-214} y={-17} />
    <node name="goods">
      <Prize name="prizeIco1" x={8} />
      <Prize name="prizeIco2" path="images/Item/hyd" x={122} />
    </node>
    <GoldButton
      name="get"
      small
      text="#885#"
      size={[142, 56]}
      x={282}
      active={false}
      click="_getTaskReward"
    />
    <RedButton name="goto" label="name" small size={[142, 56]} x={282} click="_goTo" />
  </OfferRow>
);
