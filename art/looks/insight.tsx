/*
 * Draws the window in which a general is raised from one quality to the next. FOODS drives the
 * left side: its length decides how many stairs there are, and comparing stock with cost decides
 * both the painting and the colours on each stair. The right side lists VALUES before and after
 * the step, then the skill and the button. Positions on the painting go through onPainting, while
 * the other parts are placed directly in the window.
 */
import {
  ArrowButton,
  Bar,
  GoldButton,
  GreenButton,
  Heading,
  INK,
  ItemCell,
  Note,
  Panel,
  Plate,
  QUALITY_INK,
  Stripe,
  Text,
  Title,
  Well,
} from '@/theme';
import { START, SUMMIT, stairsOf } from '../scenes/insight';
import { BrushText, GeneralWindow, onPainting, Pic } from './kit';

/** What the next quality takes: how much there is, and how much is needed. */
const FOODS = [
  ['bun', 960, 800],
  ['meat', 326, 300],
  ['wine', 296, 200],
  ['herb', 64, 60],
  ['lotus', 18, 40],
] as const;
/**
 * One stair for each food, in the same order, so a food added to or taken from FOODS changes the
 * stairs with it.
 */
const stairs = stairsOf(FOODS.length);
/**
 * One digit for each food, 1 where the stock covers the cost. The first four do and the lotus with
 * 18 of 40 does not, which gives 11110. The string is the last part of the painting's path, so a
 * change of stock or cost asks for another picture, and the order of FOODS matters too.
 */
const enough = FOODS.map(([, stock, cost]) => (stock >= cost ? '1' : '0')).join('');

/** Values now and then, and how fast they grow. */
const VALUES = [
  ['统帅', 'flying-flag/red', '96', '108', '1.6', '1.9'],
  ['武力', 'sharp-halberd/steel', '118', '132', '2.1', '2.5'],
  ['智力', 'secret-book/blue', '82', '90', '1.2', '1.4'],
  ['兵力', 'round-shield/bronze', '420', '520', '', ''],
] as const;

/**
 * Has no line breaks of its own: its Note sets the width to 322 and the line height to 26. It
 * starts near -128 and the button stands at -234, so a longer text has to fit between them.
 */
const SKILL = '对前排敌军造成186%武力伤害，并使其两回合内无法回复兵力。';

/**
 * The general's name stands in the painting's path and on both labels, at the start in the colour
 * of quality 5 and at the summit in that of quality 6. Change these together, along with the two
 * colour words in the title panel.
 */
export default (
  <GeneralWindow name="insight" tab="武将" picture={`ui/scenes/insight/关羽/5/${enough}`}>
    {FOODS.map(([food, stock, cost], index) => {
      // The assertion holds because stairs was made from FOODS.length. Plate, number and bar all
      // take their width from the stair, so they narrow with it. The bar is capped at 1, since 960
      // of 800 would otherwise give 1.2; the lotus fills 0.45 and turns gold.
      const { x, y, width } = stairs[index]!;
      const isEnough = stock >= cost;
      return (
        <node {...onPainting(x, y)}>
          <Pic path={`ui/things/${food}/5/bare`} size={[70, 70]} x={3} y={38} />
          <Plate size={[width - 4, 44]} y={-30}>
            <Text
              text={`${stock}/${cost}`}
              size={17}
              width={width - 14}
              shrink
              color={isEnough ? INK.cream : INK.loss}
              y={7}
            />
            <Bar
              progress={Math.min(1, stock / cost)}
              colour={isEnough ? 'green' : 'gold'}
              width={width - 18}
              height={9}
              y={-12}
            />
          </Plate>
        </node>
      );
    })}
    <Plate size={[104, 36]} {...onPainting(START.x, START.y + 26)}>
      <Text text="关羽" size={22} color={QUALITY_INK[5]} />
    </Plate>
    <Plate size={[136, 46]} {...onPainting(SUMMIT.x - 16, SUMMIT.y + 32)}>
      <BrushText text="关羽" size={34} color={QUALITY_INK[6]} />
      <ArrowButton scale={0.8} x={86} />
    </Plate>
    <ItemCell size={76} picture="ui/things/x1/7" quality={7} x={-20} y={214}>
      <Text text="专属武器" size={18} outline={4} y={-50} />
    </ItemCell>
    <Panel size={[280, 104]} x={-326} y={216}>
      <Title text="顿悟" size={42} x={-68} />
      <BrushText text="红" size={36} color={QUALITY_INK[5]} x={24} />
      <Pic path="ui/scenes/boards/next" size={[36, 26]} x={64} />
      <BrushText text="紫" size={36} color={QUALITY_INK[6]} x={104} />
    </Panel>
    <Well size={[346, 560]} x={433} />
    <Well size={[346, 560]} x={433}>
      <Heading text="属性" width={322} x={-3} y={256} />
      {VALUES.map(([name, glyph, now, then, grows, faster], index) => {
        // A row with growth figures has two lines, so its main line moves up by 11 to make room
        // for the growth at -13. A row without them keeps its single line in the middle of the
        // stripe.
        const y = grows ? 11 : 0;
        return (
          <node y={208 - index * 58}>
            <Stripe size={[326, 54]} />
            <Pic path={`glyph/${glyph}`} size={[34, 34]} x={-140} />
            <Text text={name} color={INK.sand} align="left" x={-116} y={y} />
            <Text text={now} size={22} align="right" x={22} y={y} />
            <Pic path="ui/scenes/boards/next" size={[30, 22]} x={52} />
            <Text text={then} size={25} color={0x11cf6f} align="right" x={142} y={y} />
            {grows !== '' && <Note text="成长" size={17} align="left" x={-116} y={-13} />}
            <Note text={grows} size={17} align="right" x={22} y={-13} />
            <Text text={faster} size={17} color={0x11cf6f} align="right" x={142} y={-13} />
          </node>
        );
      })}
      <Heading text="特技" width={322} x={-3} y={-14} />
      <ItemCell size={60} picture="glyph/glaive/steel" quality={6} x={-132} y={-66} />
      <Title text="青龙偃月" size={28} align="left" x={-96} y={-66} />
      <GreenButton small text="0级" size={[58, 40]} x={60} y={-66} />
      <GreenButton small text="100级" size={[68, 40]} x={128} y={-66} />
      <Note text={SKILL} align="left" width={322} lineHeight={26} x={-161} y={-128} />
      <GoldButton text="顿悟" size={[220, 62]} y={-234} />
    </Well>
  </GeneralWindow>
);
