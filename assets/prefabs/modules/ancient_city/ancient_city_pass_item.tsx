/*
 * Overlay laid on a pass's picture: a veil and frame, the name, a padlock, a small plate with the
 * floor, and a box of controls. Selection mark, lock and controls start inactive, so the plain
 * state is the veiled picture with its plate. The box covers the plate's place, and both have a
 * text called floor, so a lookup has to start from the right parent.
 */
import { Button } from '@/engine';
import { AncientCityPassItem } from '@/modules/ancient_city/AncientCityPassItem';
import { RewardCells } from '@/modules/ancient_city/RewardCells';
import {
  GoldButton,
  GreenButton,
  INK,
  Note,
  Part,
  Plate,
  RedDot,
  Seal,
  Stamp,
  Text,
  Title,
  Well,
} from '@/theme';

/**
 * 14 more than the picture of 264 by 519 in both directions, so the frame reaches 7 beyond it on
 * each side while the veil, 14 smaller, covers it exactly.
 */
const [WIDTH, HEIGHT] = [278, 533];
/**
 * Leaves 9 at either side of the frame. Explore is 242 wide, as are sweep and one_key together:
 * 118 + 6 + 118. Rewards, claim and claimed lie on the same line, y = 38.
 */
const WELL = [WIDTH - 18, 206] as const;

/** Overlay for the picture of a pass. */
export default (
  <node name="ancient_city_pass_item" size={[WIDTH, HEIGHT]}>
    <AncientCityPassItem />
    <Part part="ui/kit/dim" name="veil" size={[WIDTH - 14, HEIGHT - 14]} />
    <Part part="ui/kit/pictureFrame" name="frame" size={[WIDTH, HEIGHT]} />
    <Part
      part="ui/kit/cellSelected"
      name="selected"
      size={[WIDTH + 14, HEIGHT + 14]}
      active={false}
    />
    <Part part="ui/kit/panelPlain" name="name" size={[56, 184]} x={-94} y={156}>
      <Title name="label" size={32} lineHeight={38} x={1} />
    </Part>
    <node name="lock" active={false}>
      <Part part="ui/kit/padlock" size={[54, 64]} y={-30} />
      <Note text="#ancientCity.locked#" outline={4} y={-220} />
    </node>
    <Plate name="plate" size={[132, 34]} y={-222}>
      <Text name="floor" width={78} shrink x={-14} />
      <Seal name="seal" text="通" size={[28, 28]} x={44} />
      <RedDot name="dot" x={66} y={16} />
    </Plate>
    <node name="controls" y={-154} active={false}>
      <Well size={WELL} />
      <Well size={WELL} opacity={150} />
      <Text
        text="#ancientCity.firstPass#"
        color={INK.heading}
        outline={4}
        align="left"
        x={-120}
        y={82}
      />
      <Text name="floor" outline={4} align="right" x={120} y={82} />
      <RewardCells name="rewards" count={3} y={38} />
      <node name="claim" size={[200, 60]} y={38}>
        <RedDot x={94} y={24} />
        <Button click="onClaim" />
      </node>
      <Stamp name="claimed" text="#ancientCity.claimed#" size={[110, 42]} y={38} />
      <GoldButton
        name="explore"
        text="#ancientCity.explore#"
        size={[242, 52]}
        y={-24}
        click="onExplore"
      />
      <GreenButton
        name="sweep"
        small
        text="#ancientCity.sweep#"
        size={[118, 42]}
        x={-62}
        y={-74}
        click="onSweep"
      />
      <GreenButton
        name="one_key"
        small
        text="#ancientCity.oneKey#"
        size={[118, 42]}
        x={62}
        y={-74}
        click="onOneKey"
      />
    </node>
  </node>
);
