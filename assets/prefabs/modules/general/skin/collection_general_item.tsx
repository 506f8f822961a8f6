/*
 * Draws one look of a general as a hanging scroll in two alternative branches, `hasNode` for a
 * look that is owned and `noneNode` for one that is not. The second branch again holds two forms,
 * a furled scroll with a note and a veiled figure with its source. Nothing here is switched off,
 * so script must pick the branch and form. Both open scrolls are built from the same helpers,
 * painted in the order scroll, figure, hem, name.
 */
import { BRUSH_FONT, Label, Mask, Picture, Sprite } from '@/engine';
import { TurningRays } from '@/modules/general/insight/TurningRays';
import { CollectionGeneralItem } from '@/modules/general/skin/CollectionGeneralItem';
import { GoldButton, INK, Note, Part, Plate, Pulse, Stamp, Text } from '@/theme';

const PICTURES = 'ui/scenes/collection/';
/** The scroll with its cord, and where the painting ends and the hem begins. */
const SCROLL = [272, 556] as const;
/**
 * 372 high around y 16, the painting runs from 202 down to -170, which is `FOOT`; change one and
 * the other has to follow.
 */
const PAINTING = { size: [206, 372], y: 16 } as const;
/**
 * The hem, name and the line under it are all placed from here, so they move as one.
 */
const FOOT = -170;
/**
 * Anchored at its feet, 4 below the painting's end, so the hem drawn afterwards hides the lower
 * edge and no gap shows. The horizontal anchor, about 0.44, stands him slightly off the picture's
 * middle.
 */
const FIGURE = { size: [261, 342], anchor: [152 / 344, 0], y: FOOT - 4 } as const;

/** On the frame of the look that he wears. */
const SPARKLES = [
  [-112, 226, 0.8],
  [118, 130, 0.5],
  [-120, -96, 0.55],
  [112, -228, 0.75],
] as const;

const Scroll = () => (
  <node size={SCROLL}>
    <Picture sizing="custom" path={`${PICTURES}scroll`} />
  </node>
);

/**
 * 80 high and centred 40 below `FOOT`, so its top edge meets the painting's end exactly.
 */
const Hem = () => (
  <node size={[232, 80]} y={FOOT - 40}>
    <Picture sizing="custom" path={`${PICTURES}hem`} />
  </node>
);

/**
 * Long names shrink to 216, inside the hem's 232. Without a colour the node keeps its default
 * tint.
 */
const Name = ({ color }: { color?: number }) => (
  <node name="name" color={color} y={FOOT - 27}>
    <Label
      fontFamily={BRUSH_FONT}
      fontSize={28}
      maxWidth={216}
      shrink
      outlineWidth={5}
      outlineColor={0x0c2422}
    />
  </node>
);

/**
 * The plate `usingNode` and the button `btnUse` share y -306, so they are meant to be shown one at
 * a time.
 */
export default (
  <node name="CollectionGeneralItem" size={SCROLL}>
    <CollectionGeneralItem />
    <node name="hasNode">
      <Scroll />
      <node name="chooseBg" {...PAINTING}>
        <Mask />
        <node size={[640, 640]} y={36} color={0xffd27a} opacity={190}>
          <Picture sizing="custom" path="ui/scenes/insight/glory" />
          <TurningRays />
        </node>
      </node>
      <node name="icon" {...FIGURE}>
        <Sprite sizing="custom" />
      </node>
      <Hem />
      <Name />
      <Note name="gains" size={18} color={INK.gold} width={216} shrink y={FOOT - 59} />
      <Part part="ui/kit/cardSelected" name="d1320" size={[250, 518]} y={-12}>
        <Pulse />
        {SPARKLES.map(([x, y, scale]) => (
          <node size={[64, 64]} x={x} y={y} scale={scale}>
            <Picture sizing="custom" path="ui/scenes/recruit/sparkle" />
          </node>
        ))}
      </Part>
      <Plate name="usingNode" size={[150, 46]} y={-306}>
        <Text text="使用中" size={22} color={INK.gold} />
      </Plate>
      <GoldButton name="btnUse" text="使用" size={[150, 52]} y={-306} click="onUse" />
    </node>
    <node name="noneNode">
      <node name="furled" size={[272, 130]} y={213}>
        <Picture sizing="custom" path={`${PICTURES}furled`} />
        <Note text="留白以待新装" size={20} color={INK.cream} outline={4} y={-190} />
      </node>
      <node name="veiled">
        <Scroll />
        <node name="icon" color={0x2a1a14} opacity={215} {...FIGURE}>
          <Sprite sizing="custom" />
        </node>
        <Hem />
        <Name color={INK.dim} />
        <Note name="source" size={18} width={216} shrink y={FOOT - 59} />
        <Stamp text="未获得" size={[112, 46]} y={60} />
      </node>
    </node>
  </node>
);
