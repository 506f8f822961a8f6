/*
 * Builds the court scene with its officials, name plates and flags, and lays the politics pages
 * over its lower part. SEATS is the one source for the people: each entry yields a figure and a
 * plate, both named by the office number. The three pages are placed here as ready elements, so
 * they are created with the view and start hidden until onPage picks one. Later siblings cover
 * earlier ones, so the order of the nodes is also the order of depth.
 */
import { CommonHead } from '@/core/common/CommonHead';
import { onScreen } from '@/core/common/onScreen';
import { Align, BlockInput, Button, Layout, RichText } from '@/engine';
import { CourtSeat } from '@/modules/nation/CourtSeat';
import { NationCourt } from '@/modules/nation/NationCourt';
import { NationMainUI } from '@/modules/nation/NationMainUI';
import { SEATS } from '@/modules/nation/seats';
import { ON_PAPER, Part, RoundButton, SideTabs, Text, Wave } from '@/theme';
import { FitAround } from '@/theme/FitAround';
import { Pic } from '@/theme/Pic';
import affairs from './NationPolicyAffairs';
import officials from './NationPolicyOfficial';
import treasury from './NationPolicyTreasure';

/**
 * The folder ends in a slash, so file names are appended directly.
 */
const SCENE = 'ui/scenes/nation/';
/** Positions of the nation's flags, which hang between the throne and the dynasty's flags. */
const FLAGS = [
  ['han', 104],
  ['own', 268],
  ['own', 1012],
  ['han', 1176],
] as const;
/** Offices in drawing order, the nearest seats last. */
const OFFICES = SEATS.map((_, index) => index + 1);

/**
 * Draws one official at his seat, sized by the seat's scale. The anchor lies 64 of 364 up the
 * picture, so the seat marks a point near the feet, and the scaleY wave stretches the figure from
 * there and not from its middle. Only the face node takes clicks, since the full pictures may
 * overlap their neighbours.
 */
const Official = ({ office }: { office: number }) => {
  // Offices count from 1 and SEATS from 0, so office 1 reads SEATS[0].
  const [x, y, scale] = SEATS[office - 1];
  // At a scale of 0.5 the picture is 160 by 182 and the face 85 by 110, raised by 65. All measures
  // take the same factor, so the click area stays on the face. The click string carries the office
  // number to onOfficial.
  return (
    <Pic
      name={`${office}`}
      path=""
      size={[320 * scale, 364 * scale]}
      anchor={[0.5, 64 / 364]}
      {...onScreen(x, y)}
    >
      <Wave of="scaleY" />
      <node name="face" size={[170 * scale, 220 * scale]} y={130 * scale}>
        <Button click={`onOfficial:${office}`} pressScale={1} />
      </node>
    </Pic>
  );
};

/**
 * Draws the plate with office and holder at a seat. Plates have a parent of their own, drawn after
 * all the people, so no figure can hide a name.
 */
const Plate = ({ office }: { office: number }) => {
  // The same seat as the official's, so moving an entry of SEATS moves figure and plate together.
  const [x, y, scale] = SEATS[office - 1];
  // The offset grows with the scale, but the lettering keeps its size so that distant plates stay
  // readable. The words node starts with no width and is sized by its layout; the frame then fits
  // itself around it, which is why it must refer to the node by the name words.
  return (
    <node name={`${office}`} {...onScreen(x, y + 22 * scale)}>
      <CourtSeat />
      <Part part="ui/kit/plate" name="frame" size={[80, 31]}>
        <FitAround around="words" room={24} />
      </Part>
      <node name="words" size={[0, 30]}>
        <Layout type="horizontal" fits spacing={6} />
        <Text name="office" size={19} outline={3} />
        <Text name="holder" size={19} outline={3} width={116} shrink />
      </node>
    </node>
  );
};

/** Royal court, with the pages of politics on a board along the lower edge. */
export default (
  <node name="nation_main_view" size="full">
    <NationMainUI />
    <BlockInput />
    <Pic path={`${SCENE}hall`} size={[1600, 900]} />
    <node name="court">
      <NationCourt />
      <node name="flags">
        {FLAGS.map(([name, x]) => (
          <Pic
            name={name}
            path={name === 'han' ? `${SCENE}flag/han` : ''}
            size={[136, 156]}
            anchor={[0.5, 140 / 156]}
            {...onScreen(x, 110)}
          >
            <Wave of="angle" by={1} every={3} />
          </Pic>
        ))}
      </node>
      <node name="people">
        {OFFICES.map((office) => (
          <Official office={office} />
        ))}
      </node>
      <node name="plates">
        {OFFICES.map((office) => (
          <Plate office={office} />
        ))}
      </node>
      <node name="bubble" active={false}>
        <Part part="ui/kit/speechBubble" name="frame" size={[200, 62]}>
          <FitAround around="words" room={34} roomAbove={34} />
        </Part>
        <node name="words" color={ON_PAPER.color} y={7}>
          <RichText fontSize={20} maxWidth={200} lineHeight={26} align="center" />
        </node>
      </node>
    </node>
    <RoundButton
      name="order"
      colour="red"
      radius={30}
      icon="诏"
      caption="#nation.order#"
      click="onOrder"
      {...onScreen(640, 428)}
    />
    <Pic name="treasure" path={`${SCENE}treasure`} size={[264, 125]} {...onScreen(640, 434)} />
    <node name="board" size={[1280, 720]}>
      <Align bottom={0} />
      <Part part="ui/kit/panelPlain" size={[1264, 224]} {...onScreen(640, 600)} />
      <SideTabs
        names={['affairs', 'officials', 'treasury']}
        texts={['#nation.tab.affairs#', '#nation.tab.officials#', '#nation.tab.treasury#']}
        check="onPage"
        {...onScreen(92, 538)}
      />
      <node name="pages">
        <node name="affairs" active={false}>
          {affairs}
        </node>
        <node name="officials" active={false}>
          {officials}
        </node>
        <node name="treasury" active={false}>
          {treasury}
        </node>
      </node>
    </node>
    <CommonHead title="国家" />
  </node>
);
