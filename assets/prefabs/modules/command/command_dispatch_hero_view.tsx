/*
 * Lays out the dialog in which heroes are chosen for a task. The left half shows the task, its
 * road with four riders, the wanted types and the rewards, with one button to fill the places and
 * one to start. The right half is a scroll list of heads, made from the head prefab, under a row
 * of filter tabs that form one toggle group.
 */
import { BRUSH_FONT, Label, Mask, Toggle, ToggleGroup } from '@/engine';
import { ChosenHero } from '@/modules/command/dispatch/ChosenHero';
import { CommandDispatchPopView } from '@/modules/command/dispatch/CommandDispatchPopView';
import { DispatchBoard } from '@/modules/command/dispatch/DispatchBoard';
import {
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  Heading,
  INK,
  ListRow,
  Note,
  Part,
  Rich,
  ScrollArea,
  Text,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import head from './command_dispatch_head_item';

/**
 * Serves both the riders and the small type pictures, which number their nodes from 0 to 3.
 */
const SLOTS = [0, 1, 2, 3];
/**
 * Filter numbers: 0 shows a text, while 1 to 5 go into picture paths.
 */
const ARMS = [0, 1, 2, 3, 4, 5];
/**
 * Six tabs with gaps of 4 take 608, just within the heading's 614.
 */
const TAB = [98, 46] as const;
/**
 * Width of the left half; its left-aligned parts start at -230, half of this.
 */
const WIDTH = 460;
/** The part of a road that can be seen begins here. */
const LAND = 310;
/**
 * Window through which the road is seen. The picture is 916 wide and sits at 458 - 310 - 230 =
 * -82, so its stretch from 310 to 770 shows and the mask cuts off the rest.
 */
const ROAD = [WIDTH, 122] as const;

/** Horse on the road with its rider. */
const Slot = ({ slot }: { slot: number }) => (
  <node name={`node${slot}`} x={(slot - 1.5) * 108}>
    <ChosenHero />
    <Pic path="ui/scenes/dispatch/horse/still" size={[88, 56]} x={16} y={-30} />
    <node name="hero" x={-8} y={14}>
      <Part part="ui/kit/cells/0" name="quality" size={[66, 66]} />
      <Pic name="icon" path="" size={[58, 58]} />
      <Pic name="sp0" path="" size={[30, 30]} x={-16} y={-88} />
      <Pic name="sp1" path="" size={[30, 30]} x={16} y={-88} />
    </node>
  </node>
);

/**
 * road and headLayout share y = 88, which puts the riders on the visible stretch; changing one
 * height alone would lift them off it. Riders stand 108 apart around the middle, from -162 to 162.
 */
const Board = () => (
  <node name="leftNode" x={-324}>
    <DispatchBoard />
    <node name="name" anchor={[0, 0.5]} x={-WIDTH / 2} y={238}>
      <Label fontFamily={BRUSH_FONT} fontSize={36} outlineWidth={5} outlineColor={0x1a0b07} />
    </node>
    <Note
      name="order"
      size={20}
      width={WIDTH}
      lineHeight={28}
      align="left"
      x={-WIDTH / 2}
      y={186}
    />
    <node name="road" size={ROAD} y={88}>
      <Mask />
      <Pic name="picture" path="" size={[916, 122]} x={458 - LAND - WIDTH / 2} />
    </node>
    <node name="headLayout" y={88}>
      {SLOTS.map((slot) => (
        <Slot slot={slot} />
      ))}
    </node>
    <Note text="#11070#" size={20} align="left" x={-WIDTH / 2} y={-36} />
    <node name="typeLayout" x={-WIDTH / 2 + 112} y={-36}>
      {SLOTS.map((slot) => (
        <Pic name={`btn${slot}`} path="" size={[40, 40]} x={slot * 44} />
      ))}
    </node>
    <Rich name="title" size={22} align="right" x={WIDTH / 2} y={-36} />
    <node name="rewardsLayout" y={-120}>
      <node name="node0" x={-190}>
        <Pic path="images/material/book_72" size={[72, 72]} />
        <Text name="lb" size={22} color={INK.gold} align="left" x={42} y={14} />
        <Text name="more" size={20} color={INK.gain} align="left" x={84} y={14} />
        <Note text="#11056#" size={20} align="left" x={42} y={-14} />
      </node>
      <node name="node1" x={20}>
        <Pic name="picture" path="" size={[72, 72]} />
        <Text name="lb" size={22} color={INK.gold} align="left" x={150} y={14} />
        <Text name="more" size={20} color={INK.gain} align="left" x={192} y={14} />
        <Text name="lbName" size={20} align="left" x={42} y={14} />
        <Note name="lb0" size={20} align="left" x={42} y={-14} />
      </node>
    </node>
    <GreenButton
      name="oneKeyBtn"
      text="#2643#"
      size={[180, 60]}
      click="_onekeyClickEvent"
      x={-106}
      y={-232}
    />
    <GoldButton
      name="startBtn"
      text="#11055#"
      size={[180, 60]}
      click="_startClickEvent"
      x={106}
      y={-232}
    />
  </node>
);

/**
 * Tabs are centred around 2.5, so arm 0 sits at -255 and arm 5 at 255. Only arm 0 starts checked,
 * which gives the group a single choice from the beginning, and the number is passed on to the
 * handler.
 */
const Filter = ({ arm }: { arm: number }) => (
  <node name={`tog${arm}`} size={TAB} x={(arm - 2.5) * (TAB[0] + 4)}>
    <ListRow size={TAB} />
    <ListRow name="checkmark" kind="selected" size={TAB} />
    {arm ? (
      <Pic path={`images/Command/ui_d_986_${arm}`} size={[36, 36]} />
    ) : (
      <Text text="#6976#" size={20} />
    )}
    <Toggle pressScale={1} isChecked={arm === 0} check={`_toggleClickEvent:${arm}`} />
  </node>
);

/**
 * The left half spans -554 to -94 and the list -67 to 555, so both fit the frame of 1180.
 */
export default (
  <node name="command_dispatch_hero_view" size="full">
    <CommandDispatchPopView _headPrefab={head} />
    <Dim />
    <DialogFrame name="container" size={[1180, 600]} title="#11054#" onClose="disposeSelf">
      <Board />
      <node name="rightNode" x={244}>
        <Heading text="#16007#" width={614} y={238} />
        <node name="tc" y={192}>
          <ToggleGroup />
          {ARMS.map((arm) => (
            <Filter arm={arm} />
          ))}
        </node>
        <ScrollArea name="sv" size={[622, 430]} layout="rows" spacing={8} y={-54} />
      </node>
    </DialogFrame>
  </node>
);
