/*
 * Shows the outcome of a war: the lords and two strokes of great letters above, three panels for
 * the countries by rank below, and a board at the right with the legions and the player's own
 * score. PANELS drives the country panels and also the path lists handed to CountryWarResultView,
 * so entry 0 of each list belongs to rank 1. The delays in the same table reveal the ranks from
 * third to first. The board's main button leads on to the rewards.
 */
import { onScreen } from '@/core/common/onScreen';
import { BlockInput } from '@/engine';
import { CountryWarResultView } from '@/modules/new_world/war/CoutryWarResultView';
import { LegionRow } from '@/modules/new_world/war/LegionRow';
import { Lords } from '@/modules/new_world/war/Lords';
import {
  Appear,
  CloseButton,
  Divider,
  GoldButton,
  GreatLetters,
  Heading,
  INK,
  Note,
  Panel,
  Part,
  RedDot,
  Stripe,
  Text,
  Title,
  TitlePlaque,
  Value,
} from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * No slash at the end, so the paths built from it add their own.
 */
const SCENE = 'ui/scenes/war_result';
/**
 * The view receives bare paths without country names, so the order carries the meaning and must
 * not be changed here alone.
 */
const SEALS = ['qun', 'shu', 'wu', 'wei'].map((country) => `ui/scenes/country_war/seal/${country}`);

/** Panels of the countries by rank; the winner's stands higher, in the middle. */
const PANELS = [
  { rank: 1, emblem: 'img_first', title: '第一名', x: 442, y: 571, height: 274, after: 0.94 },
  { rank: 2, emblem: 'img_second', title: '第二名', x: 152, y: 588, height: 240, after: 0.82 },
  { rank: 3, emblem: 'img_third', title: '第三名', x: 732, y: 588, height: 240, after: 0.7 },
] as const;
/**
 * Text keys of the six score lines in every panel, from top to bottom. Their index gives the node
 * names, counted from 1: the first line of rank 2 is rank_2_key_1 with rank_2_value_1.
 */
const KEYS = [18015, 18016, 18017, 18018, 18019, 18020];
/**
 * Width and height of a score line. Labels start at 10 - 126 = -116 and values end at 116, so both
 * keep 10 from the edges of the stripe.
 */
const [WIDTH, STEP] = [252, 27];
/**
 * Rows of the board, 64 apart at 206, 142 and 78. The index forms both the node name and the path
 * given to the view.
 */
const LEGIONS = [0, 1, 2];

/**
 * Draws one country's panel from its entry in PANELS. All three panels end at the same lower edge,
 * 571 + 137 = 588 + 120 = 708, so the winner's extra height shows only at the top. A change of
 * height needs a matching change of y.
 */
const CountryPanel = ({ rank, emblem, title, x, y, height, after }: (typeof PANELS)[number]) => {
  // The winner's panel gets a larger seal and larger lettering, and its score less width, 102
  // against 124, to make room for the bigger title.
  const isFirst = rank === 1;
  // The seal is centred on -110, so at 42 it reaches to -89, still left of the title at -82.
  const seal = isFirst ? 42 : 34;
  // Height of the first score line; line n lies 27 * n lower. For the winner the lines run from 34
  // to -101, for the others from 50 to -85, which fits within half heights of 137 and 120.
  const first = isFirst ? 34 : 50;
  return (
    <Part part="ui/kit/panelPlain" name={`rank_${rank}`} size={[284, height]} {...onScreen(x, y)}>
      <Appear way="rise" after={after} />
      <Pic name={emblem} path="" size={[seal, seal]} x={-110} y={89} />
      <Title
        name={`credit_rank_${rank}`}
        text={title}
        size={isFirst ? 30 : 27}
        align="left"
        x={isFirst ? -82 : -86}
        y={89}
      />
      <Value
        name={`integral_${rank}`}
        size={isFirst ? 25 : 22}
        align="right"
        width={isFirst ? 102 : 124}
        shrink
        x={126}
        y={88}
      />
      {[0, 2, 4].map((row) => (
        <Stripe size={[WIDTH, STEP - 1]} y={first - row * STEP} />
      ))}
      {KEYS.map((key, row) => (
        <Note
          name={`rank_${rank}_key_${row + 1}`}
          text={`#${key}#`}
          size={19}
          align="left"
          x={10 - WIDTH / 2}
          y={first - row * STEP}
        />
      ))}
      {KEYS.map((_key, row) => (
        <Text
          name={`rank_${rank}_value_${row + 1}`}
          size={19}
          align="right"
          x={WIDTH / 2 - 10}
          y={first - row * STEP}
        />
      ))}
    </Part>
  );
};

/** Result of a war: the losers carry the winner, with the countries' scores below. */
export default (
  <node name="country_war_result_ui" size="full">
    <CountryWarResultView
      _countryIconAry={SEALS}
      _emblems={PANELS.map(({ rank, emblem }) => `rank_${rank}/${emblem}`)}
      _integrals={PANELS.map(({ rank }) => `rank_${rank}/integral_${rank}`)}
      _panels={PANELS.map(({ rank }) => `rank_${rank}`)}
      _legionRankItems={LEGIONS.map((index) => `board/legion_rank_item_${index}`)}
    />
    <BlockInput />
    <Lords
      size={[1600, 900]}
      fieldX={0}
      fieldY={0}
      {...onScreen(442, 228)}
      apart={276}
      scale={0.62}
    />
    {['天下', '归心'].map((words, index) => (
      <Pic path={`${SCENE}/stroke`} size={[320, 130]} {...onScreen(160 + 564 * index, 100)}>
        <Appear after={0.7 + 0.2 * index} />
        <GreatLetters text={words} size={92} x={4} y={2} />
      </Pic>
    ))}
    {PANELS.map((panel) => (
      <CountryPanel {...panel} />
    ))}
    <Panel name="board" size={[376, 656]} {...onScreen(1078, 380)}>
      <TitlePlaque text="国战战果" y={326} />
      <CloseButton click="disposeSelf" x={178} y={318} />
      <Heading name="legions" width={336} y={262} />
      {LEGIONS.map((index) => (
        <LegionRow name={`legion_rank_item_${index}`} y={206 - 64 * index} />
      ))}
      <Heading text="我的战功" width={336} y={14} />
      <Note text="积分" x={-134} y={-26} />
      <Value name="integral_txt" size={26} align="left" width={106} shrink x={-106} y={-26} />
      <Note text="排名" x={26} y={-26} />
      <Value name="rank_txt" size={26} align="left" x={54} y={-26} />
      <Pic path="ui/scenes/nation/treasure" size={[318, 150]} y={-140} />
      <Divider width={300} y={-210} />
      <GoldButton name="close_btn" text="前往领奖" size={[280, 66]} click="onRewards" y={-258}>
        <RedDot x={132} y={28} />
      </GoldButton>
      <Text name="time_desc_txt" text="#18024#" size={19} color={INK.sand} y={-306} />
    </Panel>
  </node>
);
