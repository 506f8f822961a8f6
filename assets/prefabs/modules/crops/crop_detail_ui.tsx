/*
 * Draws the painted corps page that the apply, sign-in, member and technology pages place behind
 * their own content. The hall with the flag and the brothers is the basic picture; orchard and
 * feast are extra layers that start inactive. Below them stand the corps name, its facts and the
 * notice, and the declaration appears in a speech bubble. The drawing order carries the
 * composition: petals fall in front of the people, clipped by a mask, while the frame and the text
 * panel come later and stay clear of them.
 */
import { onPage } from '@/core/common/onPage';
import { Mask } from '@/engine';
import { FallingField } from '@/modules/confidant/search/FallingField';
import { CropDetailView } from '@/modules/crops/CropDetailView';
import { CropFeast } from '@/modules/crops/CropFeast';
import {
  Appear,
  Divider,
  INK,
  Note,
  Panel,
  Part,
  Plate,
  Pulse,
  Rich,
  RoundButton,
  ScrollArea,
  Seal,
  Text,
  Title,
  Wave,
} from '@/theme';
import { FitAround } from '@/theme/FitAround';
import { Pic } from '@/theme/Pic';
import icon from './crop_icon_item';

/** Size and place of the painted background. */
const PAGE = { size: [1232, 576], ...onPage(640, 410) } as const;
/**
 * Used for the brothers and for the feast hosts, which stand on the same point. Their anchor is at
 * the feet, at page y 698, the lower edge of the page (410 + 576 / 2), so the wave stretches them
 * upwards from there.
 */
const PEOPLE = [588, 576] as const;
/**
 * Page positions of the points from which the lanterns hang. The anchor lies 82 of 116 units above
 * the picture's lower edge, so the wave turns a lantern about that point and not about its middle.
 */
const LANTERNS = [
  [64, 166],
  [130, 177],
] as const;
/**
 * Centre line of the left half, shared by flag, panel, heading and divider. The people and the
 * petals have their own x values nearby, so changing this one does not move them.
 */
const MIDDLE = 316;
/**
 * The gap and the guest have the same size and place; the guest is drawn later and covers the gap.
 */
const SEAT = [260, 300] as const;
/**
 * Node name, caption key, page x and width of the value. The parent stands at x 640, so 640 is
 * subtracted, and the value begins 44 units after its caption: the leader's name runs from 394 +
 * 44 = 438 to 594, inside the panel that ends at 602.
 */
const FACTS = [
  ['lvLb', '#1211#', 104, 50],
  ['rankLb', '#1052#', 196, 36],
  ['numLb', '#70060#', 274, 78],
  ['leaderNameLb', '#70061#', 394, 156],
] as const;
/**
 * Node name and seal character. The three seals lie on one spot and start inactive, so two active
 * ones would cover each other.
 */
const COUNTRIES = [
  ['shu', '蜀'],
  ['wu', '吴'],
  ['wei', '魏'],
] as const;
/**
 * Text width in the speech bubble. The scroll area is 12 wider, 6 units on each side, and the
 * left-aligned text starts at -76, half of this width.
 */
const BUBBLE_WIDTH = 152;
/**
 * Text width of the notice. Centred on 297 it ends at 534, just before the edit button, whose rim
 * begins at 562 - 24 = 538.
 */
const BOARD_WIDTH = 474;

/**
 * The corps icon is a child of the flag and so moves with its wave. The plaque finds the name
 * label through the string "legionNameLb", so both have to be renamed together.
 */
export default (
  <node name="crop_detail_ui" size={[1232, 576]}>
    <CropDetailView />
    <Pic name="hall" path="ui/scenes/corps/hall" {...PAGE} />
    <node name="orchard" active={false}>
      <Pic path="ui/scenes/corps_list/orchard" {...PAGE} />
      {LANTERNS.map(([x, y]) => (
        <Pic
          path="ui/scenes/corps_list/lantern"
          size={[112, 116]}
          anchor={[0.5, 82 / 116]}
          {...onPage(x, y)}
        >
          <Wave />
        </Pic>
      ))}
    </node>
    <Pic name="flag" path="" size={[300, 420]} anchor={[0.5, 396 / 420]} {...onPage(MIDDLE, 174)}>
      <Wave by={1} every={3} />
      {icon}
    </Pic>
    <Pic
      name="brothers"
      path="ui/scenes/corps/brothers"
      size={PEOPLE}
      anchor={[0.5, 0]}
      {...onPage(322, 698)}
    >
      <Wave of="scaleY" every={3} />
    </Pic>
    <node name="feast" active={false}>
      <CropFeast />
      <Pic name="gap" path="ui/scenes/corps_list/gap" size={SEAT} {...onPage(494, 410)}>
        <Pulse />
      </Pic>
      <Pic name="guest" path="ui/scenes/corps_list/guest" size={SEAT} {...onPage(494, 410)} />
      <Pic name="hosts" path="" size={PEOPLE} anchor={[0.5, 0]} {...onPage(322, 698)}>
        <Wave of="scaleY" every={3} />
      </Pic>
      <Pic path="ui/scenes/corps_list/table" size={[584, 236]} {...onPage(MIDDLE + 4, 584)} />
      <Plate name="applied" size={[84, 30]} {...onPage(490, 516)}>
        <Text text="#dialog.cg.applied#" color={INK.gold} />
      </Plate>
    </node>
    <node size={[578, 556]} {...onPage(321, 410)}>
      <Mask />
      <FallingField name="petals" what="petals" speed={0.26} opacity={200} />
    </node>
    <Part part="ui/kit/pictureFrame" size={[1240, 584]} />
    <Panel name="panel" size={[572, 150]} anchor={[0.5, 1]} {...onPage(MIDDLE, 537)} />
    <node name="heading" {...onPage(MIDDLE, 538)}>
      <Part part="ui/kit/titlePlaque" size={[264, 56]}>
        <FitAround around="legionNameLb" room={118} minWidth={220} />
      </Part>
      <Title name="legionNameLb" width={420} y={1} />
    </node>
    <node name="facts" {...onPage(640, 578)}>
      <node name="countryIcon" x={72 - 640}>
        {COUNTRIES.map(([name, seal]) => (
          <Seal name={name} text={seal} size={[34, 34]} active={false} />
        ))}
      </node>
      {FACTS.map(([name, caption, x, width]) => (
        <>
          <Note text={caption} align="left" x={x - 640} />
          <Text name={name} color={INK.gold} align="left" width={width} shrink x={x + 44 - 640} />
        </>
      ))}
    </node>
    <node name="declarationNode" active={false} {...onPage(506, 206)}>
      <Appear />
      <Part part="ui/kit/speechBubble" name="bubble" size={[196, 124]} />
      <ScrollArea name="txtScroll" size={[BUBBLE_WIDTH + 12, 82]} x={3} y={7}>
        <Rich
          name="lb"
          color={INK.paper}
          width={BUBBLE_WIDTH}
          lineHeight={26}
          align="left"
          x={-BUBBLE_WIDTH / 2}
        />
      </ScrollArea>
      <RoundButton
        name="btn"
        colour="green"
        radius={22}
        icon="bi"
        click="onEditDeclaration"
        x={80}
        y={-56}
      />
    </node>
    <node name="boardNode">
      <Divider width={520} {...onPage(MIDDLE, 600)} />
      <ScrollArea name="txtScroll" size={[BOARD_WIDTH + 12, 66]} {...onPage(297, 640)}>
        <Rich name="lb" width={BOARD_WIDTH} lineHeight={29} align="left" x={-BOARD_WIDTH / 2} />
      </ScrollArea>
      <RoundButton
        name="btn"
        colour="green"
        radius={24}
        icon="bi"
        click="onEditBoard"
        {...onPage(562, 638)}
      />
    </node>
  </node>
);
