/*
 * Draws the jar stall just after a mallet blow, at one of three levels. The level chooses the tab
 * and the pictures of jars and shards, while the jars, the prizes and the prices stay the same for
 * every level. JARS is laid out shelf by shelf, HIT gathers flash, shards, gold and mallet round
 * one broken jar, and PRIZES fills a grid in the panel at the right, where WON marks what has been
 * taken.
 */
import {
  GreenButton,
  Heading,
  INK,
  ItemFrame,
  Note,
  Part,
  RedButton,
  Stamp,
  Text,
  Well,
} from '@/theme';
import { JAR, ROWS } from '../scenes/jar';
import { at, Pic, PlaceWindow } from './kit';

/** Faces and lean of the jars on the three shelves; the one that is being hit is broken, too. */
const JARS = [
  ['grin -4', 'smug 3', 'broken 0', 'tongue 5', 'laugh -3'],
  ['laugh 3', 'broken 0', 'grin -5', 'smug 2', 'tongue -3', 'smug 4'],
  ['smug -2', 'tongue 5', 'laugh -3', 'broken 0', 'grin 3'],
] as const;
/**
 * The third jar of the first shelf, which is broken in JARS: 163 + 2 * 150 = 463. The effects are
 * placed from here and not from JARS, so both must change together.
 */
const HIT = { x: 463, y: ROWS[0] };

/** Picture, quality, count. */
const PRIZES = [
  ['ingot/silver', 2, '5,000'],
  ['glyph/wheat/gold', 2, '5,000'],
  ['ingot/silver', 3, '2万'],
  ['glyph/medal/gold', 3, '200'],
  ['ingot/gold', 4, '5'],
  ['glyph/wheat/gold', 3, '2万'],
  ['glyph/wax-seal/red', 4, '2'],
  ['glyph/laurels/jade', 3, '20'],
  ['ingot/silver', 4, '5万'],
  ['ui/things/bun/3', 3, '5'],
  ['ui/things/meat/4', 4, '3'],
  ['ui/things/wine/5', 5, '2'],
  ['ingot/gold', 5, '20'],
  ['ui/things/gem/5', 5, '5'],
  ['glyph/spark-spirit/blue', 5, '20'],
  ['ingot/gold', 7, '88'],
] as const;
/**
 * Indices into PRIZES, here the first silver and the buns. Putting another prize before them would
 * shift the stamps to the wrong cells. Index 9, for example, lands in the second column of the
 * third row, at x -37 and y 42.
 */
const WON = [0, 9];

/**
 * The order is that of the tabs, because the index of a level is passed on as the chosen tab. The
 * words are also parts of the picture paths and make up the type of the level prop.
 */
const LEVELS = ['normal', 'advanced', 'super'] as const;

/** The moment after a blow: the other jars ask for it, too. */
export const Jars = ({ level }: { level: (typeof LEVELS)[number] }) => (
  <PlaceWindow
    name="jar"
    title="砸罐子"
    tabs={['普通', '高级', '超级']}
    chosen={LEVELS.indexOf(level)}
    picture="ui/scenes/jar/stall"
  >
    <Pic path="ui/scenes/jar/flash" size={[430, 430]} {...at(HIT.x, HIT.y - 76)} />
    <Pic path={`ui/scenes/jar/shards/${level}`} size={[360, 360]} {...at(HIT.x, HIT.y - 66)} />
    {JARS.map((row, shelf) =>
      row.map((jar, index) => {
        // Splits an entry at its space: grin -4 gives the face for the path and, once made a
        // number, an angle of -4.
        const [state, lean] = jar.split(' ');
        // The middle shelf holds six jars and the others five, so it starts half a step further
        // left. They run from 88 to 838 and from 163 to 763, both centred on 463. The height is
        // chosen so that the point JAR.foot below the picture's upper edge rests on the shelf's
        // row.
        const x = (shelf === 1 ? 88 : 163) + index * 150;
        return (
          <Pic
            path={`ui/scenes/jar/jar/${level}/${state}/${shelf}`}
            size={[JAR.width, JAR.height]}
            angle={Number(lean)}
            {...at(x, ROWS[shelf]! + JAR.height / 2 - JAR.foot)}
          />
        );
      }),
    )}
    <Pic path="ingot/gold" size={[112, 112]} {...at(HIT.x - 6, HIT.y - 112)} />
    <Pic path="ui/scenes/jar/mallet" size={[236, 236]} {...at(HIT.x + 98, HIT.y - 152)} />

    <Pic path="ui/scenes/boards/name" size={[196, 92]} {...at(824, 107)}>
      <Text text="一锤" size={22} x={-44} y={-6} />
      <Pic path="ingot/gold" size={[36, 36]} x={4} y={-4} />
      <Text text="10" size={28} color={INK.gold} x={44} y={-6} />
    </Pic>

    <Part part="ui/kit/panelPlain" size={[322, 572]} {...at(1106, 416)}>
      <Heading text="奖励" width={292} y={250} />
      {PRIZES.map(([picture, quality, count], index) => (
        <node x={-111 + (index % 4) * 74} y={190 - Math.floor(index / 4) * 74}>
          <ItemFrame
            size={68}
            quality={quality}
            picture={picture}
            num={count}
            opacity={WON.includes(index) ? 90 : 255}
          />
          {WON.includes(index) && <Stamp text="已得" size={[62, 32]} />}
        </node>
      ))}
      <Well size={[292, 92]} y={-132}>
        <Pic path="ui/scenes/jar/bomb" size={[104, 104]} x={-94} y={8} />
        <Note text="炸开所有罐子" size={19} align="left" x={-38} y={18} />
        <Pic path="ingot/gold" size={[34, 34]} x={-20} y={-16} />
        <Text text="399" size={24} color={INK.gold} align="left" x={4} y={-17} />
      </Well>
      <GreenButton text="记录" size={[88, 56]} x={-100} y={-226} />
      <GreenButton text="重置" size={[88, 56]} x={-8} y={-226} />
      <RedButton text="炸弹" size={[108, 60]} x={94} y={-226} />
    </Part>
  </PlaceWindow>
);

/**
 * Opening the look by its name shows this default export; Jars itself is exported so that the
 * other levels can be drawn with the same code.
 */
export default <Jars level="normal" />;
