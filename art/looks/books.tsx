/*
 * Shows the window of books with fixed sample data: the owned ones on the left, the chosen one
 * unrolled in the middle, its effects on the right. BOOKS and CHOSEN steer the left column, the
 * picture of the scroll and its stars. The title, level, effects and prices on the right are
 * written out for the first book, so they do not follow a change of CHOSEN.
 */
import {
  Chip,
  GoldButton,
  GreenButton,
  Heading,
  INK,
  Part,
  Plate,
  Rich,
  RoundButton,
  Seal,
  Stars,
  Text,
  Title,
} from '@/theme';
import { SCROLL } from '../scenes/books';
import { at, Facts, Pic, PlaceWindow } from './kit';

/** Picture, rank, level; not owned without a rank. */
const BOOKS = [
  ['411/7', 3, 10],
  ['405/5', 2, 4],
  ['406/5', 0, 0],
] as const;
/**
 * Index into BOOKS. It sets the seal and the golden frame in the column, and through the rank also
 * which scroll is shown.
 */
const CHOSEN = 0;
/**
 * One star for each rank, set from right to left: the first at 834, each further one a SCROLL.part
 * to its left. With rank 3 the stars 4 and 5 fade to opacity 80.
 */
const RANKS = [1, 2, 3, 4, 5];

/**
 * Rank 0 dims the picture to 90, lays a plate over it and leaves out the level. Places are 178
 * apart, so the three books lie at 232, 410 and 588.
 */
const Book = ({ index }: { index: number }) => {
  const [picture, rank, level] = BOOKS[index]!;
  return (
    <node {...at(104, 232 + index * 178)}>
      <Pic path="ui/scenes/books/place" size={[150, 158]} />
      <Pic path={`ui/things/${picture}/bare`} size={[116, 116]} y={14} opacity={rank ? 255 : 90} />
      <Stars value={rank} size={22} y={-62} />
      {rank === 0 && (
        <Plate size={[92, 32]} y={14}>
          <Text text="未获得" size={19} color={INK.sand} />
        </Plate>
      )}
      {rank > 0 && <Text text={`${level}`} size={22} outline={4} align="left" x={-66} y={62} />}
      {index === CHOSEN && <Seal text="装" size={[30, 30]} x={56} y={58} />}
      {index === CHOSEN && <Pic path="ui/scenes/shop/chosen/gold" size={[185, 196]} />}
    </node>
  );
};

/**
 * The rank becomes the last part of the scroll's path: rank 3 asks for
 * "ui/scenes/books/scroll/孙子/3".
 */
const [, rank] = BOOKS[CHOSEN];

/** The chosen book lies open on the desk as far as its rank. */
export default (
  <PlaceWindow
    name="books"
    title="科技"
    tabs={['科技', '征兵', '兵书', '征收']}
    chosen={2}
    picture="ui/scenes/books/study"
  >
    <Part part="ui/kit/panelPlain" size={[184, 576]} {...at(104, 416)} />
    {BOOKS.map((_, index) => (
      <Book index={index} />
    ))}

    <Pic
      path={`ui/scenes/books/scroll/孙子/${rank}`}
      size={[SCROLL.width, SCROLL.height]}
      {...at(564, 556)}
    />
    {RANKS.map((one) => (
      <Part
        part="ui/kit/star"
        size={[32, 32]}
        opacity={one > rank ? 80 : 255}
        {...at(834 - (one - 1) * SCROLL.part, 691)}
      />
    ))}

    <Part part="ui/kit/panelPlain" size={[326, 576]} {...at(1098, 416)}>
      <Title text="《孙子兵法》" x={-32} y={252} />
      <Text text="10级" size={25} color={INK.gold} align="right" x={138} y={251} />
      <Heading text="特技" width={296} y={210}>
        <RoundButton radius={17} icon="help" x={128} />
      </Heading>
      <Rich
        text="<color=#f1be36>Lv3:</color><color=#ffffcc>其疾如风，侵掠如火：前两回合我军全体攻击提高12%。</color>"
        align="left"
        width={284}
        lineHeight={29}
        x={-140}
        y={144}
      />
      <Heading text="属性" width={296} y={80} />
      <Facts
        facts={[
          ['全部攻击', '+930', INK.gain],
          ['兵力上限', '+6200', INK.gain],
          ['对魏国伤害', '+6%', INK.gain],
          ['对群雄伤害', '+6%', INK.gain],
        ]}
        width={296}
        step={32}
        size={20}
        y={47}
      />
      <GreenButton text="卸下" size={[140, 54]} x={-76} y={-172} />
      <GreenButton text="兑换" size={[140, 54]} x={76} y={-172} />
      <Chip size={[134, 46]} x={-79} y={-240}>
        <Pic path="ui/things/401/4/bare" size={[46, 46]} x={-37} y={1} />
        <Text text="72/60" size={22} color={0x48ff00} outline={3} x={19} y={-1} />
      </Chip>
      <GoldButton text="升阶" size={[154, 62]} x={70} y={-240} />
    </Part>
  </PlaceWindow>
);
