/*
 * Builds the page of exclusive weapons: a list of drawings on the left, and on the right the
 * chosen weapon with its four corner pieces. Below the weapon lie several groups for different
 * states: the slots with the compose button, the stock of materials, and the buttons to jump or
 * decompose. The corner number ties everything together, as it goes into node names, tap arguments
 * and the two path lists given to `EquipmentWeaponUI`. Those paths start at the root, so moving or
 * renaming a node on the way breaks them.
 */
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { Button, Sprite } from '@/engine';
import { DrawingSlot } from '@/modules/equipment/exclusive/DrawingSlot';
import { EquipmentWeaponUI } from '@/modules/equipment/exclusive/EquipmentWeaponUI';
import {
  GoldButton,
  GreenButton,
  Heading,
  INK,
  ItemFrame,
  ListArea,
  Note,
  Panel,
  Part,
  PictureFrame,
  Plate,
  RedButton,
  Rich,
  Text,
} from '@/theme';
import iconItem from './exclusive/EquipmentWeaponIconItem';

/**
 * Corners are counted from 0, row by row: 0 is top left, 1 top right, 2 bottom left and 3 bottom
 * right. The position follows from the number, odd ones to the right and those below 2 at the top,
 * so corner 2 is at x -76, y -76.
 */
const CORNERS = [0, 1, 2, 3];
/** The middle of the sheet in "ui/scenes/weapon/desk". */
const SHEET = { x: 126, y: 94 } as const;
/** Distance from the middle to a corner. */
const AWAY = 76;

/**
 * The slot for one corner's piece, at x -106, 6, 118 and 230. `empty` and `got` are two states of
 * the same slot: the first offers a common piece or a way to get one, the second shows the number
 * held and a button to sell. Their lower buttons lie in almost the same place, so the two should
 * not be active together. The corner travels in the tap argument, as in `onSell:2`, while the get
 * button passes none because its handler is the same for each slot.
 */
const Slot = ({ corner }: { corner: number }) => (
  <Part
    part="ui/kit/cellEmpty"
    name={`debrisSp${corner}`}
    size={[92, 92]}
    x={-106 + 112 * corner}
    y={-190}
  >
    <DrawingSlot />
    <node name="picture" size={[80, 80]}>
      <Sprite sizing="custom" />
    </node>
    <node name="empty">
      <node name="addPic" size={[92, 92]}>
        <Part part="ui/kit/plusDisc" size={[30, 30]} />
        <Button click={`onCommonPiece:${corner}`} />
      </node>
      <node name="get" size={[92, 40]} y={-66}>
        <Text name="lb" text="#exWeapon.get#" size={20} color={INK.heading} outline={3} />
        <Button click="_debrisRedirtClickEvent" />
      </node>
    </node>
    <node name="got">
      <Text name="num" size={18} align="right" outline={4} x={40} y={-34} />
      <RedButton
        small
        name="decomposeBtn"
        text="#exWeapon.sell#"
        size={[84, 38]}
        y={-67}
        click={`onSell:${corner}`}
      />
    </node>
  </Part>
);

/** Materials for drawings, below the one that can replace any other. */
const Stock = () => (
  <node name="stockNode" x={SHEET.x} y={-220}>
    {CORNERS.map((corner) => (
      <ItemFrame
        name={`piece${corner}`}
        size={76}
        quality={6}
        picture={`images/ExDrawing/0_0${corner + 1}`}
        x={-232 + corner * 86}
      />
    ))}
    <ItemFrame name="stone" size={76} quality={5} picture="images/common/icon/res_77" x={112} />
    <GreenButton text="#exWeapon.get#" size={[140, 56]} x={234} click="_debrisRedirtClickEvent" />
  </node>
);

/**
 * `bottomNode`, `stockNode` and the two buttons at y -220 share the strip below the sheet. Jump
 * and decompose stand 130 to either side of the sheet's middle and fit side by side, but the slots
 * and the stock each overlap that strip, so their visibility has to be switched as a group. None
 * starts inactive. The corner pictures measure 160 and sit 76 from the middle, so neighbours
 * overlap by 8 and leave no seam in the drawing. The button in `light` covers the whole sheet, so
 * a tap anywhere on it calls `onWeapon`.
 */
export default (
  <node name="exclusive_weapon_ui" size={[1224, 568]}>
    <PictureFrame picture="ui/scenes/weapon/desk" size={[1240, 584]} />
    <EquipmentWeaponUI
      _corners={CORNERS.map((corner) => `weaponNode/spNode/debrisNode/sp${corner}`)}
      _slots={CORNERS.map((corner) => `weaponNode/bottomNode/debrisSp${corner}`)}
    />
    <Panel name="listNode" size={[340, 556]} x={-438}>
      <Heading text="#exWeapon.drawings#" width={306} y={246} />
      <ListArea name="svList" size={[310, 478]} y={-14} layout="rows" spacing={6} padding={4}>
        <SuperScrollView pfItemTemplate={iconItem} duration={5} />
      </ListArea>
      <Note name="none" text="#exWeapon.none#" width={270} lineHeight={30} active={false} />
    </Panel>
    <node name="weaponNode">
      <node name="spNode" size={[320, 320]} {...SHEET}>
        <node name="light" size={[320, 320]}>
          <Button click="onWeapon" pressScale={1} />
        </node>
        <node name="sp" scale={0.72}>
          <Sprite />
        </node>
        <node name="debrisNode">
          {CORNERS.map((corner) => (
            <node
              name={`sp${corner}`}
              size={[160, 160]}
              x={corner % 2 ? AWAY : -AWAY}
              y={corner < 2 ? AWAY : -AWAY}
            >
              <Sprite sizing="custom" />
            </node>
          ))}
        </node>
      </node>
      <node name="middleNode">
        <Plate name="nameSp" size={[400, 40]} x={SHEET.x} y={-112}>
          <Rich name="rt" size={22} />
        </Plate>
        <GoldButton
          name="jumpBtn"
          text="#exWeapon.toGeneral#"
          size={[220, 60]}
          x={SHEET.x + 130}
          y={-220}
          click="onJump"
        />
      </node>
      <Text name="gotNum" size={24} color={INK.gold} outline={4} x={SHEET.x} y={-158} />
      <node name="bottomNode">
        {CORNERS.map((corner) => (
          <Slot corner={corner} />
        ))}
        <Rich name="rt" size={21} lineHeight={30} x={474} y={-146} />
        <GoldButton
          name="composeBtn"
          text="#exWeapon.compose#"
          size={[190, 62]}
          x={474}
          y={-222}
          click="onCompose"
        />
      </node>
      <Stock />
      <node name="wholeNode">
        <GreenButton
          name="decomposeBtn"
          text="#exWeapon.decompose#"
          size={[180, 56]}
          x={SHEET.x - 130}
          y={-220}
          click="onDecompose"
        />
      </node>
    </node>
  </node>
);
