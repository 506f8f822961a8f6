/*
 * Draws a chapter of the campaign as a wide scroll with troops along its road, and lays the fixed
 * controls over it. Campaign works out the progress and how far the scroll is moved, then Scroll
 * pairs each troop with a place on the road and picks Taken, Next or Later by its state. The
 * troops are children of the scroll's picture and so move with it, while title, buttons and menu
 * stay where they are.
 */
import { INK, Part, RoundButton, Seal, Text, Title } from '@/theme';
import type { Place } from '@/theme/place';
import { CHAPTERS } from '../land/chapters';
import { points } from '../land/ways';
import { at, MainMenu, Pic, Pin, TopBar } from './kit';

/** A troop of the chapter; whoever is neither beaten nor next waits behind a padlock. */
type Troop = readonly [name: string, state?: 'taken' | 'next'];

interface ScrollProps {
  /**
   * Key into CHAPTERS, and also the name of the land's picture, so both must exist under the same
   * word. Campaign shows it as the title too.
   */
  place: string;
  /** The last troops of the chapter; the very last one stands at its landmark. */
  troops: readonly Troop[];
}

interface CampaignProps extends ScrollProps {
  /** The chapters before and after. */
  before: string;
  after: string;
  /** How much of the scroll has passed the left edge. */
  left: number;
}

/**
 * The plate grows by 18 for each character, the size of the font, and the seal moves by half of
 * that to stay at the right end. Two characters give a width of 92 and the seal at 30.
 */
const Taken = ({ name }: { name: string }) => (
  <node>
    <Pic path="ui/scenes/campaign/taken" size={[400, 300]} y={70} />
    <Part part="ui/kit/plate" size={[56 + 18 * name.length, 30]} y={-44}>
      <Text text={name} size={18} color={INK.sand} x={-12} />
      <Seal text="破" size={[28, 28]} x={12 + 9 * name.length} />
    </Part>
  </node>
);

/**
 * The first character of the name picks the camp, so 李儒 asks for "camp/李". The last troop gets no
 * camp, since the landmark in the painted land takes its place.
 */
const Later = ({ name, isLast }: { name: string; isLast: boolean }) => {
  // Size and height of the pin; the padlock is derived from both so that it keeps to the pin's
  // lower right. Size 66 at height 80 gives scale 0.85 and a padlock near (24, 61); size 78 at
  // height 0 gives scale 1 and about (29, -23).
  const [size, y] = isLast ? [78, 0] : [66, 80];
  return (
    <node>
      {!isLast && (
        <Pic
          path={`ui/scenes/campaign/camp/${name[0]}`}
          size={[400, 300]}
          color={0xc4beb2}
          y={70}
        />
      )}
      <Pin who={name} size={size} y={y} dim />
      <Part part="ui/kit/padlock" scale={size / 78} x={size * 0.37} y={y - size * 0.29} />
      <Part part="ui/kit/plate" size={[34 + 18 * name.length, 30]} y={isLast ? -62 : -42}>
        <Text text={name} size={18} color={INK.sand} />
      </Part>
    </node>
  );
};

/**
 * Picture and count, set 70 apart from -76 on: -76, -6 and 64. A fourth would reach past the chip,
 * which is 216 wide.
 */
const DROPS = [
  ['ingot/silver', '900'],
  ['glyph/wheat/gold', '90'],
  ['glyph/spark-spirit/gem', '5'],
] as const;

/**
 * The parts are listed from the ground up: the ring comes before the host, and the glow before the
 * pin that it surrounds. As in Later, the first character of the name picks the picture.
 */
const Next = ({ name }: { name: string }) => (
  <node>
    <Pic path="ui/scenes/boards/groundRing" size={[340, 150]} y={4} />
    <Pic path={`ui/scenes/campaign/host/${name[0]}`} size={[400, 300]} y={70} />
    <Pic path="ui/scenes/boards/pinGlow" size={[230, 230]} x={-22} y={142} />
    <Pin who={name} size={116} x={-22} y={142} />
    <Pic path="ui/sign/征战" size={[66, 66]} x={-22} y={226} />
    <Part part="ui/kit/titlePlaque" size={[200, 50]} y={-74}>
      <Title text={name} size={32} y={1} />
    </Part>
    <Part part="ui/kit/chip" size={[216, 36]} y={-120}>
      {DROPS.map(([picture, count], index) => (
        <node x={-76 + index * 70}>
          <Pic path={picture} size={[30, 30]} x={-14} />
          <Text text={count} size={16} outline={3} align="left" x={3} />
        </node>
      ))}
    </Part>
  </node>
);

/** The painted scroll of a chapter, 2560 × 720, with the troops along its road. */
export const Scroll = ({ place, troops, ...node }: ScrollProps & Place) => {
  // The troops are matched to the road from its end: six troops take the last six places, however
  // many the chapter has. There must not be more troops than places, or the lookup below finds
  // nothing to take apart.
  const places = points(CHAPTERS[place]!.troops).slice(-troops.length);
  return (
    <Pic path={`ui/scenes/campaign/land/${place}`} size={[2560, 720]} {...node}>
      {troops.map(([name, state], index) => {
        const [x, y] = places[index]!;
        // Places are measured from the upper left corner of the 2560 × 720 picture, but children
        // from its centre with y upwards. So (0, 0) becomes (-1280, 360), and (2560, 720) becomes
        // (1280, -360).
        return (
          <node x={x - 1280} y={360 - y}>
            {state === 'taken' && <Taken name={name} />}
            {state === 'next' && <Next name={name} />}
            {!state && <Later name={name} isLast={index === troops.length - 1} />}
          </node>
        );
      })}
    </Pic>
  );
};

/** A chapter of the war; the next fight is its brightest spot. */
const Campaign = ({ place, before, after, left, troops }: CampaignProps) => {
  // Counts every place of the chapter, including those before the troops that were passed in.
  const all = points(CHAPTERS[place]!.troops).length;
  // The next troop counts as waiting too. Troops that were left out count as beaten, because the
  // title shows all minus waiting: with the three waiting below, a chapter of ten places would
  // read 7/10.
  const waiting = troops.filter(([, state]) => state !== 'taken').length;
  // The scroll is placed by its centre: left 0 puts it at 640, so that its left edge meets that of
  // a view 1280 wide. Left 1280 puts it at -640 and shows the right half; values outside 0 to 1280
  // would uncover an edge.
  return (
    <node name="campaign" size="full">
      <Scroll place={place} troops={troops} x={640 - left} />
      <TopBar />
      <node y={262}>
        <Part part="ui/kit/titlePlaque" size={[330, 62]}>
          <Seal text="难" size={[32, 32]} x={-106} />
          <Title text={place} size={36} x={-14} y={1} />
          <Text
            text={`${all - waiting}/${all}`}
            size={22}
            color={INK.gold}
            outline={4}
            outlineColor={0x5a130d}
            x={92}
          />
        </Part>
        {([-1, 1] as const).map((side) => (
          <node x={side * 200}>
            <RoundButton radius={26} />
            <Part part="ui/kit/arrow" size={[22, 30]} scale={[side, 1]} x={side * 2} />
            <Text text={side < 0 ? before : after} size={18} outline={4} y={-38} />
          </node>
        ))}
      </node>
      <RoundButton
        colour="purple"
        radius={29}
        icon="glyph/warlord-helmet/gold"
        caption="普通"
        {...at(1238, 98)}
      />
      <RoundButton
        colour="blue"
        radius={29}
        icon="glyph/magnifying-glass/gold"
        caption="敌情"
        {...at(1238, 182)}
      />
      <Part part="ui/kit/arrow" size={[16, 22]} scale={[-1, 1]} {...at(1262, 508)} />
      <MainMenu great="主城" />
      <RoundButton colour="green" radius={36} icon="世界" caption="世界" {...at(48, 660)} />
      <RoundButton radius={20} {...at(48, 488)}>
        <Part part="ui/kit/eyeOpen" size={[26, 22]} />
      </RoundButton>
    </node>
  );
};

/**
 * Three beaten, one next and two locked, so that each look of a troop appears, with the scroll
 * moved to its right end.
 */
export default (
  <Campaign
    place="虎牢关"
    before="汜水关"
    after="界桥"
    left={1280}
    troops={[
      ['侯成', 'taken'],
      ['宋宪', 'taken'],
      ['高顺', 'taken'],
      ['吕布', 'next'],
      ['李儒'],
      ['董卓'],
    ]}
  />
);
