/*
 * Lays out the page where jade is exchanged for equipment: a case with three shelves on the left,
 * tabs for the kinds above it, and a panel with the chosen piece's facts and price on the right.
 * Places are page coordinates, with y growing downwards, turned into node positions by onPage.
 * Goods are cells of the equipment prefab in a scroll area over the upper two shelves; the lowest
 * holds the player's jade and the button that opens its conversion.
 */
import { onPage } from '@/core/common/onPage';
import { Button, Layout, Sprite } from '@/engine';
import { CASE, SHELF } from '@/modules/arena/shop/stallPlaces';
import { EquipmentConverView } from '@/modules/businessman/EquipmentConverView';
import {
  GoldButton,
  GreenButton,
  Note,
  Part,
  Plate,
  Rich,
  ScrollArea,
  Stripe,
  Text,
  Title,
  Value,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import cell from './equipment';

/** The light round a chosen piece reaches so far beyond it. */
const EDGE = 16;
/**
 * Shelves are counted up from the case's bottom, so a change here moves the top of the goods while
 * the jade stays on the lowest.
 */
const SHELVES = 3;
/**
 * Width of the case, and of the shelves drawn in it.
 */
const WIDTH = CASE.right - CASE.left;
const MIDDLE = (CASE.left + CASE.right) / 2;
/** Goods lie on the upper two, the player's jade on the last. */
const FIRST_SHELF = CASE.bottom - SHELVES * SHELF.down;

/** Number of the last compartments that stay covered until there are more goods. */
const COVERED = 3;
/**
 * Three compartments wide, less 8 so that the cloth ends short of the next one.
 */
const COVER = { width: COVERED * SHELF.across - 8, height: SHELF.height } as const;
/**
 * The cloth's left edge lies one compartment in, which leaves the first one of the second shelf
 * open. It is drawn before the goods, so goods that reach this far cover it.
 */
const COVER_PLACE = onPage(
  CASE.left + 14 + SHELF.across + COVER.width / 2,
  CASE.bottom - 2 * SHELF.down + COVER.height / 2,
);

/** The last two compartments of the lowest shelf. */
const RATE = CASE.left + 14 + 3 * SHELF.across - 4;

/**
 * The order matters: a kind's position plus one becomes its node name in menu_list, from 1 for
 * weapon to 6 for shield. The word itself goes into the text key.
 */
const KINDS = ['weapon', 'cuirass', 'horse', 'book', 'cloak', 'shield'] as const;
/**
 * Size of a tab, the distance between the middles of two, and their page height; a step of 100
 * leaves gaps of 4.
 */
const KIND = { width: 96, height: 46, step: 100, y: 690 } as const;
/**
 * Spreads the tabs evenly about the case's middle: with six kinds the first gets (0 - 2.5) * 100 =
 * -250 and the last 250.
 */
const kindX = (index: number) => (index - (KINDS.length - 1) / 2) * KIND.step;

const COMPARTMENT = [SHELF.width, SHELF.height] as const;

/**
 * Here kind is the number in the jade's icon file, not one of KINDS, and place counts compartments
 * from 0 at the left.
 */
interface OwnedProps {
  name: string;
  kind: number;
  lining: 'gold' | 'silver';
  place: number;
}

/**
 * Width of the rows of facts, which leaves 15 free on both sides of the 302 wide panel.
 */
const FACTS = 272;
/**
 * Height of a row of facts; its stripe is 1 lower, so neighbouring rows show a thin gap.
 */
const ROW = 27;
/**
 * Page x of the right panel's middle.
 */
const PANEL = 1112;

/** The jade of a kind that the player has, in a compartment of the lowest shelf. */
const Owned = ({ name, kind, lining, place }: OwnedProps) => {
  // The same inset of 14 from the case's edge as for the cloth, so compartments of different
  // shelves line up.
  const x = CASE.left + 14 + place * SHELF.across + SHELF.width / 2;
  // Measured from the lowest shelf's top edge, where the compartment begins.
  const y = CASE.bottom - SHELF.down + SHELF.height / 2;
  // Centred 16 below the compartment, just as the tag in the equipment cell.
  const tag = onPage(x, y + SHELF.height / 2 + 16);
  return (
    <>
      <Pic path={`ui/scenes/shop/lining/${lining}`} size={COMPARTMENT} {...onPage(x, y)} />
      <Pic path={`images/common/icon/res_${kind}`} size={[92, 92]} {...onPage(x, y)} />
      <Pic path={`ui/scenes/shop/price/${lining}`} size={[116, 34]} {...tag} />
      <Value name={name} size={22} width={96} shrink {...tag} />
    </>
  );
};

/**
 * An icon with its amount to the right: the icon reaches 16 from its middle, the text starts at
 * 24.
 */
const Price = ({ name, kind, x }: { name: string; kind: number; x: number }) => (
  <>
    <Pic path={`images/common/icon/res_${kind}`} size={[32, 32]} {...onPage(x, 626)} />
    <Value name={name} size={24} align="left" text="0" {...onPage(x + 24, 627)} />
  </>
);

/**
 * The scroll area is larger than the two shelves by EDGE at the left, right and top, so the light
 * round a chosen piece is not cut off there; the layout's padding moves the goods back onto the
 * shelves. The item_border starts on the first kind and is drawn between plates and labels. The
 * attribute_list has no height and is anchored at its top, so it grows downwards from there. The
 * rows outside it start inactive and differ in their value: plain text in row, rich text in
 * template2.
 */
export default (
  <node name="equipment_conver" size={[1224, 568]}>
    <EquipmentConverView _equipmentPrefab={cell} />
    {Array.from({ length: SHELVES }, (_, index) => (
      <Pic
        path="ui/scenes/shop/shelf"
        size={[WIDTH, SHELF.down]}
        {...onPage(MIDDLE, FIRST_SHELF + (index + 0.5) * SHELF.down)}
      />
    ))}
    <Pic path="ui/scenes/shop/cloth" size={[COVER.width, COVER.height]} {...COVER_PLACE}>
      <Title text="#superbusiness.banner#" size={48} />
    </Pic>
    <ScrollArea
      name="equipment_list"
      layout={null}
      size={[WIDTH + 2 * EDGE, 2 * SHELF.down + EDGE]}
      {...onPage(MIDDLE, FIRST_SHELF + SHELF.down - EDGE / 2)}
    >
      <Layout type="rows" fits paddingTop={EDGE} paddingLeft={EDGE + 10} />
    </ScrollArea>

    {KINDS.map((_kind, index) => (
      <Plate
        size={[KIND.width, KIND.height]}
        x={onPage(MIDDLE, 0).x + kindX(index)}
        y={onPage(0, KIND.y).y}
      />
    ))}
    <Part
      part="ui/kit/listRowSelected"
      name="item_border"
      size={[KIND.width, KIND.height]}
      x={onPage(MIDDLE, 0).x + kindX(0)}
      y={onPage(0, KIND.y).y}
    />
    <node name="menu_list" {...onPage(MIDDLE, KIND.y)}>
      {KINDS.map((kind, index) => (
        <node name={String(index + 1)} size={[KIND.width, KIND.height]} x={kindX(index)}>
          <Button />
          <Text text={`#superbusiness.kind.${kind}#`} size={21} />
        </node>
      ))}
    </node>

    <Owned name="have_purple_num" kind={15} lining="silver" place={0} />
    <Owned name="have_orange_num" kind={16} lining="gold" place={1} />
    <Text
      text="#superbusiness.rate#"
      width={256}
      lineHeight={30}
      {...onPage(RATE, CASE.bottom - SHELF.down + 38)}
    />
    <GreenButton
      name="btn_purple_to_orange"
      text="#superbusiness.toOrange#"
      size={[230, 54]}
      click="onPurpleToOrange"
      {...onPage(RATE, CASE.bottom - SHELF.down + 94)}
    />

    <Part part="ui/kit/panelPlain" size={[302, 572]} {...onPage(PANEL, 416)} />
    <Pic path="ui/scenes/shop/stand" size={[FACTS, 236]} {...onPage(PANEL, 264)} />
    <node name="icon" size={[176, 176]} {...onPage(PANEL, 246)}>
      <Sprite sizing="custom" />
    </node>
    <node name="attribute_list" size={[FACTS, 0]} anchor={[0.5, 1]} {...onPage(PANEL, 386)}>
      <Layout fits />
    </node>
    <node name="row" size={[FACTS, ROW]} active={false}>
      <Stripe size={[FACTS, ROW - 1]} />
      <Note name="title" size={18} align="left" x={12 - FACTS / 2} />
      <Text name="value" width={FACTS - 110} shrink align="right" x={FACTS / 2 - 10} />
    </node>
    <node name="template2" size={[FACTS, ROW]} active={false}>
      <Stripe size={[FACTS, ROW - 1]} />
      <Note name="title" size={18} align="left" x={12 - FACTS / 2} />
      <Rich name="value" align="right" x={FACTS / 2 - 10} />
    </node>
    <Price name="purple_num" kind={15} x={1020} />
    <Price name="orange_num" kind={16} x={1134} />
    <GoldButton
      name="btn_exchange"
      text="#3728#"
      size={[250, 56]}
      click="onExchange"
      {...onPage(PANEL, 668)}
    />
  </node>
);
