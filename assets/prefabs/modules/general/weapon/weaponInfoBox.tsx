/*
 * Lays out a weapon on the left and its board on the right. The weapon's effects begin unseen, the
 * halo inactive and the beam at zero opacity, ready for script to bring them in. The floating
 * motion sits on `hover`, outside the scaled `movie`, so the two transforms stay apart. On the
 * board two attribute columns stand above two skill rows, and each skill button passes its track
 * number, 1 or 2, in the click string.
 */
import { Animator, Button, Layout, Picture, Sprite } from '@/engine';
import { WeaponAttrPanel } from '@/modules/general/weapon/WeaponAttrPanel';
import { WeaponHalo } from '@/modules/general/weapon/WeaponHalo';
import { WeaponInfoBox } from '@/modules/general/weapon/WeaponInfoBox';
import { Heading, INK, Note, Panel, Part, Plate, Rich, Text, ValueBand, Wave } from '@/theme';

/**
 * Each number is both the end of a node name and a factor for its place: row 3 becomes `node3` at
 * y -84. Script that looks rows up by name depends on this numbering.
 */
const ROWS = [0, 1, 2, 3];
/**
 * With centres at -90 and 92 the headings span -176 to -4 and 6 to 178, leaving a gap of 10
 * between them.
 */
const COLUMN = 172;

interface AttributesProps {
  /**
   * Becomes the node's name, the one thing that tells the two columns apart in a lookup, as their
   * children are named alike.
   */
  name: string;
  title: string;
  /**
   * Tints the values only; the labels to their left keep the note's own colour.
   */
  color: number;
  /**
   * Centre of the column, counted from the middle of the panel.
   */
  x: number;
}

/**
 * Each column carries its own `WeaponAttrPanel`, so current and next values are handled by
 * separate instances over identical children.
 */
const Attributes = ({ name, title, color, x }: AttributesProps) => (
  <node name={name} x={x} y={240}>
    <WeaponAttrPanel />
    <Heading name="heading" text={title} width={COLUMN} />
    <node name="content" y={-34}>
      {ROWS.map((row) => (
        <node name={`node${row}`} y={-28 * row}>
          <Note name="lb0" size={20} align="left" x={-80} />
          <Text name="lb1" size={20} color={color} align="right" x={80} />
        </node>
      ))}
    </node>
  </node>
);

/** A weapon over its stand in "ui/scenes/weapon/hall", and the board about it. */
export default (
  <node name="weaponInfoBox">
    <WeaponInfoBox />
    <node name="infoPanel" x={-154}>
      <node name="halo" size={[440, 440]} y={74} active={false}>
        <Picture sizing="custom" path="ui/scenes/weight/burst" />
        <WeaponHalo />
      </node>
      <node name="beam" size={[300, 430]} y={70} opacity={0}>
        <Picture sizing="custom" path="ui/scenes/weapon/beam" />
      </node>
      <node name="hover" y={74}>
        <Wave of="y" />
        <node name="movie" size={[252, 252]} scale={1.6}>
          <Sprite sizing="custom" />
          <Animator />
        </node>
      </node>
      <ValueBand width={460} y={-200} />
      <node name="name" scale={1.9} y={-199}>
        <Sprite />
      </node>
      <Plate name="rank" size={[78, 36]} x={-190} y={-200}>
        <Rich name="label" size={22} color={INK.gold} />
      </Plate>
      <node name="layOut" y={-240}>
        <Layout type="horizontal" fits spacing={4} />
        <node name="starModule" size={[24, 24]}>
          <Part part="ui/kit/star" name="off" size={[24, 24]} color={0x4a3a34} />
          <Part part="ui/kit/star" name="on" size={[24, 24]} />
        </node>
      </node>
    </node>
    <Panel name="rightPanel" size={[388, 560]} x={410}>
      <Attributes name="currentAttrs" title="#7307#" color={INK.cream} x={-90} />
      <Attributes name="nextAttrs" title="#exWeapon.next#" color={INK.gain} x={92} />
      <node name="skillPanel" y={86}>
        <Heading text="#7308#" width={354} />
        {[1, 2].map((track) => (
          <node name={`skillNode${track}`} y={16 - 62 * track}>
            <node name="skillBtn" size={[60, 60]} x={-146}>
              <Part part="ui/kit/cells/6" size={[60, 60]} />
              <node name="icon" size={[53, 53]}>
                <Sprite sizing="custom" />
              </node>
              <Button click={`onSkill:${track}`} />
            </node>
            <Text name="lb" size={22} align="left" x={-104} />
          </node>
        ))}
      </node>
      <Note name="desc" size={20} width={340} lineHeight={27} y={-80} />
    </Panel>
  </node>
);
