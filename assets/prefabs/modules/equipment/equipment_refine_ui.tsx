/*
 * Builds the refining page: the anvil with the chosen equipment and the cost, a board of
 * attributes with the action buttons, the shared detail panel and the list of equipment. The board
 * holds several layouts in one place, for one attribute or two, each with and without an offered
 * replacement. This markup hides none of them, so the components have to choose which one is
 * active. The same goes for the buttons: refining and its cost overlap the pair that keeps or
 * replaces.
 */
import { onPage } from '@/core/common/onPage';
import { Button, Sprite } from '@/engine';
import { AnvilPlace, SmithyPage } from '@/modules/equipment/com/SmithyPage';
import { WorkshopPanel } from '@/modules/equipment/com/WorkshopPanel';
import { EquipmentRefineUI } from '@/modules/equipment/refine/EquipmentRefineUI';
import { RefineAttributes } from '@/modules/equipment/refine/RefineAttributes';
import {
  GoldButton,
  GreenButton,
  INK,
  Note,
  Panel,
  Part,
  Plate,
  Pulse,
  RoundButton,
  Text,
  Title,
  Value,
  Well,
} from '@/theme';
import detail from './equipment_detail';
import row from './workshop/workshop_row';

/** Distance of both attributes from the middle. */
const ASIDE = 154;

/** Lock of an attribute; a tap changes it, if it has a handler. */
const Lock = ({ name, x, click = '' }: { name: string; x: number; click?: string }) => (
  <node name={name} size={[44, 56]} x={x}>
    <Part part="ui/kit/padlock" name="lock" />
    <Part part="ui/kit/padlock" name="unlock" opacity={90} />
    {click !== '' && <Button click={click} />}
  </node>
);

/**
 * The offered value, used in `singleNode1` and in `Change`. Its node name is fixed as `lb1`, so a
 * parent can hold one of these without a clash of names.
 */
const Offered = ({ x, width }: { x: number; width: number }) => (
  <Text name="lb1" size={24} color={INK.gain} align="left" width={width} shrink x={x} />
);

/** An attribute and, in its place, the one that is offered. */
const Change = ({ name, x }: { name: string; x: number }) => (
  <Well name={name} size={[296, 88]} x={x}>
    <Lock name="sp" x={-120} />
    <Text name="lb0" size={22} align="right" width={90} shrink x={2} />
    <Part part="ui/kit/arrow" size={[18, 18]} x={20}>
      <Pulse />
    </Part>
    <Offered x={38} width={100} />
  </Well>
);

/**
 * An attribute that stays as it is. It has the size of `Change` and the same lock position, so
 * that one can take the other's place without a jump. The lock gets no handler and therefore no
 * button: here it shows a state and cannot be tapped.
 */
const Kept = ({ name, x }: { name: string; x: number }) => (
  <Well name={name} size={[296, 88]} x={x}>
    <Lock name="sp" x={-120} />
    <Value name="lb" size={24} width={190} shrink x={16} />
  </Well>
);

/**
 * Two wells of 296 at -154 and 154 fill the 604 of `attributes` exactly, with 12 between them. In
 * `doubleNode1`, `node0` and `node3` share the left place, `node1` and `node2` the right; the
 * numbers of the offered pair run from right to left, so `node2` belongs over `node1`.
 * `doubleNode0` has no node for each side: its locks and values are direct children named by
 * number, with `ASIDE` added by hand, which puts the left lock at -120 - 154 = -274. Those two
 * locks are the ones with a tap handler.
 */
export default (
  <SmithyPage name="equipment_refine_ui">
    <EquipmentRefineUI />
    <node name="nodeRefine">
      <node name="topBox">
        <AnvilPlace />
        <Part part="ui/kit/tooltip" name="name" size={[62, 250]} {...onPage(348, 272)}>
          <Title name="value" size={34} lineHeight={40} />
        </Part>
        <Plate name="nodeEquipment" size={[112, 64]} {...onPage(374, 438)}>
          <Value name="lbLv" y={13} />
          <Text name="lbName" width={100} shrink y={-13} />
        </Plate>
        <Part part="ui/kit/cellEmpty" size={[92, 92]} {...onPage(886, 344)} />
        <node name="costObj" size={[82, 82]} {...onPage(886, 344)}>
          <Sprite sizing="custom" />
        </node>
        <node name="costLimitPic" size={[82, 82]} {...onPage(886, 344)} opacity={70}>
          <Sprite sizing="custom" />
        </node>
        <RoundButton
          name="btnTipHelp"
          icon="help"
          radius={20}
          click="_onTipHelpEvent"
          {...onPage(412, 166)}
        />
      </node>
      <Panel name="bottomBox" size={[642, 204]} {...onPage(631, 606)}>
        <node name="attributes" size={[604, 88]} y={42}>
          <RefineAttributes />
          <Well name="singleNode0" size={[420, 88]}>
            <Value name="lb0" size={28} width={380} shrink />
          </Well>
          <Well name="singleNode1" size={[480, 88]}>
            <Text name="lb0" size={26} align="right" width={180} shrink x={-30} />
            <Part part="ui/kit/arrow" size={[22, 22]}>
              <Pulse />
            </Part>
            <Offered x={30} width={180} />
          </Well>
          <node name="doubleNode0">
            {[0, 1].map((place) => (
              <Well size={[296, 88]} x={place ? ASIDE : -ASIDE} />
            ))}
            <Lock name="sp0" x={-120 - ASIDE} click="_onLockEvent" />
            <Lock name="sp1" x={-120 + ASIDE} click="_onLockEvent" />
            <Value name="lb0" size={24} width={190} shrink x={16 - ASIDE} />
            <Value name="lb1" size={24} width={190} shrink x={16 + ASIDE} />
          </node>
          <node name="doubleNode1">
            <Kept name="node0" x={-ASIDE} />
            <Kept name="node1" x={ASIDE} />
            <Change name="node2" x={ASIDE} />
            <Change name="node3" x={-ASIDE} />
          </node>
        </node>
        <Note name="tip1" text="#equip.refine.hint#" size={22} width={580} lineHeight={34} y={42} />
        <GreenButton
          name="btnHelp"
          text="#equip.refine.attributes#"
          size={[136, 52]}
          click="_onHelpEvent"
          x={-232}
          y={-54}
        />
        <node name="nodeCost" x={-66} y={-54}>
          <Note name="name" width={130} shrink y={14} />
          <Text name="lb" size={22} y={-14} />
        </node>
        <GoldButton
          name="btnRefin"
          text="#equip.refine.do#"
          size={[270, 64]}
          click="_onRefineEvent"
          x={158}
          y={-54}
        />
        <GreenButton
          name="btnKeep"
          text="#equip.refine.keep#"
          size={[170, 60]}
          click="_onKeepEvent"
          x={0}
          y={-54}
        />
        <GoldButton
          name="btnReplace"
          text="#equip.refine.replace#"
          size={[190, 64]}
          click="_onReplaceEvent"
          x={198}
          y={-54}
        />
      </Panel>
      <node name="detail_box" {...onPage(1116, 416)}>
        {detail}
      </node>
    </node>
    <WorkshopPanel row={row} hint="#equip.refine.empty#" />
  </SmithyPage>
);
