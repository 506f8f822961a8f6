import {
  Layer,
  Layout,
  Mask,
  Picture,
  type PrefabContent,
  type PrefabElement,
  ScrollView,
  Sprite,
} from '@/engine';
import { Text } from '@/theme';
import type { Place } from '@/theme/place';
import { PrizeReveal } from './PrizeReveal';

const CARD = [158, 198] as const;
/** The light round a card is part of its picture. */
const LIT = [226, 266] as const;
/** Between two cards, and round all of them: room for the rarest one, which grows. */
const GAP = 26;
const MARGIN = 62;
const WIDTH = 5 * CARD[0] + 4 * GAP + 2 * MARGIN;
const HEIGHT = 2 * CARD[1] + GAP + 2 * MARGIN;

/** Sparks at the corners of the rarest card: place and size. */
const SPARKS = [
  [-100, 92, 56],
  [104, 46, 38],
  [-102, -40, 32],
  [101, -118, 44],
] as const;

/** The card of a prize. Its child is a `PrizeCard`, which knows the records of its draw. */
export const PrizeCardFace = ({ name, children }: { name: string; children: PrefabContent }) => (
  <node name={name} size={CARD}>
    {children}
    <node name="face">
      <node name="ground" size={LIT}>
        <Picture sizing="custom" />
      </node>
      <node name="icon" size={[92, 92]} y={22}>
        <Sprite sizing="custom" />
      </node>
      <Text name="itemName" size={20} width={142} lineHeight={22} outline={3} y={-73} />
      <node name="flash" size={CARD} opacity={0}>
        <Picture sizing="custom" path="ui/scenes/draw/flash" />
      </node>
    </node>
  </node>
);

/** Room for ten cards in two rows, which a `PrizeReveal` fills; more of them scroll. */
export const PrizeTable = ({ card, ...place }: Place & { card: PrefabElement }) => (
  <node size={[WIDTH, HEIGHT]} {...place}>
    <ScrollView />
    <PrizeReveal _itemPb={card} />
    <node name="rays" size={[620, 620]} opacity={0}>
      <Picture sizing="custom" path="ui/scenes/draw/halo" />
    </node>
    <node name="view" size="full">
      <Mask />
      <node name="content" size={[WIDTH, 0]} anchor={[0.5, 1]} y={HEIGHT / 2}>
        <Layout type="rows" fits spacing={GAP} padding={MARGIN} />
      </node>
      <node name="front">
        <Layer />
      </node>
    </node>
    <node name="sparks" opacity={0}>
      {SPARKS.map(([x, y, size]) => (
        <node size={[size, size]} x={x} y={y}>
          <Picture sizing="custom" path="ui/scenes/draw/sparkle" />
        </node>
      ))}
    </node>
  </node>
);
