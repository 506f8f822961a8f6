/*
 * Plays the opening for a new player and leads to the choice of a country. Three full-size stages
 * lie over one another: an opening picture with letters, a map with the flags of three countries,
 * and a page on one country with its lord and generals. Only the opening starts active, so
 * NewRoleView has to switch the stages on and off. The tables at the top place the clouds, shouts
 * and countries, and the small components below them turn each entry into nodes with their own
 * motions.
 */
import { onScreen } from '@/core/common/onScreen';
import {
  Align,
  Animator,
  BlockInput,
  Button,
  ease,
  Mask,
  Picture,
  type PrefabContent,
  tween,
} from '@/engine';
import { HeroHead } from '@/modules/login/HeroHead';
import { CountryGlow, LordPortrait } from '@/modules/login/LordPortrait';
import { NewRoleView } from '@/modules/login/NewRoleView';
import { Traffic } from '@/modules/login/Traffic';
import {
  GreatLetters,
  GreenButton,
  INK,
  Note,
  Part,
  Plate,
  Pulse,
  RedButton,
  RoundButton,
  SpeechBubble,
  Text,
  Title,
  WindowGround,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import countryView from './country_show_view';

/**
 * The speed goes to Traffic and the rest is spread onto the node, so a new key here would become a
 * node property.
 */
const CLOUDS = [
  { x: -420, y: 240, scale: 0.9, speed: 12 },
  { x: 120, y: -40, scale: 0.6, speed: 9 },
  { x: 620, y: 190, scale: 0.75, speed: 7 },
];

/** Shouts of the rebels, a column each, with their positions. */
const SHOUTS = [
  { text: '苍天已死', x: 1212, y: 86, after: 1.2 },
  { text: '黄天当立', x: 1122, y: 128, after: 2 },
];
/**
 * The step between letters of a shout, in distance and in time. The third letter of the first
 * shout stands at y 86 + 2 * 84 = 254 and starts after 1.2 + 2 * 0.12 = 1.44 seconds.
 */
const LETTER = { height: 84, seconds: 0.12 };

/**
 * The flag picks the picture, while number is passed to onCountry and picks the name text. They
 * aren't the same: wu has flag 2 but number 3. Keep 0 free, since the random button sends it. The
 * position serves both the flag and its tap area.
 */
const COUNTRIES = [
  { name: 'wei', flag: 1, number: 2, x: 40, y: 96 },
  { name: 'shu', flag: 3, number: 1, x: -320, y: -90 },
  { name: 'wu', flag: 2, number: 3, x: 300, y: -110 },
];

/** Content that appears after some seconds and moves back into its place. */
const Late = ({ after, children }: { after: number; children: PrefabContent }) => (
  <node opacity={0} scale={1.5}>
    <Animator
      motions={{
        // The node starts at opacity 0, so nothing shows during the delay; then it fades in and
        // shrinks from 1.5 to 1 within 0.2 seconds.
        show: (node) => tween(node).delay(after).to(0.2, { opacity: 255, scale: 1 }, ease.sineOut),
      }}
      defaultClip="show"
      playOnLoad
    />
    {children}
  </node>
);

/** Letters below one another, one after the other. */
const Shout = ({ text, x, y, after }: (typeof SHOUTS)[number]) => (
  <node>
    {[...text].map((letter, index) => (
      <node {...onScreen(x, y + index * LETTER.height)}>
        <Late after={after + index * LETTER.seconds}>
          <GreatLetters text={letter} size={76} />
        </Late>
      </node>
    ))}
  </node>
);

/** A country's flag, which falls onto the map. */
function Country({ name, flag, x, y }: { name: string; flag: number; x: number; y: number }) {
  // The flag starts invisible and enlarged. Its Animator lacks playOnLoad, so the flag stays
  // unseen until code plays the clip.
  return (
    <node name={name} size={[96, 128]} x={x} y={y} scale={2.2} opacity={0}>
      <Animator
        motions={{
          // The pause at the end makes the clip last 0.5 seconds, so code that waits for it leaves
          // a short beat after the flag has landed.
          light: (node) =>
            tween(node).to(0.35, { scale: 1, opacity: 255 }, ease.expoIn).delay(0.15),
        }}
        defaultClip="light"
      />
      <Picture sizing="custom" path={`images/common/country/ui_country${flag}`} />
    </node>
  );
}

/**
 * The opening comes last so that it covers the other stages. Its open clip lasts 4.5 seconds,
 * while the last letter of the second shout is done at 2 + 0.36 + 0.2 = 2.56, which leaves time to
 * read. The map's paper starts only 140 wide, and the Mask cuts the 1100 wide world picture to it.
 * The computed key gives each rod -12 on its own side, so it overhangs the edge. Heads stand 132
 * apart around the middle, from x -264 to 264, and send their place, 0 to 4, to onHead.
 */
export default (
  <node name="new_role_view" size="full">
    <NewRoleView _countryView={countryView} />
    <BlockInput />
    <WindowGround />
    <node name="next_view" size="full" active={false}>
      <node name="yun_node" size="full" active={false}>
        {CLOUDS.map(({ speed, ...place }) => (
          <node opacity={220} {...place}>
            <Picture path="ui/world/cloud" />
            <Traffic speed={speed} />
          </node>
        ))}
      </node>
      <node name="map_node" y={20}>
        <Part part="ui/kit/paper" name="map_bg" size={[140, 580]}>
          <node name="land" size="full">
            <Mask />
            <node size={[1100, 660]}>
              <Picture sizing="custom" path="images/MapBg/world" />
            </node>
          </node>
          <node name="zhou_node" size="full">
            {['left', 'right'].map((side) => (
              <Part part="ui/kit/scrollThumb" name={side} size={[20, 620]}>
                <Align {...{ [side]: -12 }} />
              </Part>
            ))}
          </node>
          <Title name="title" text="三分天下" size={56} y={232} active={false} />
          {COUNTRIES.map((country) => (
            <Country {...country} />
          ))}
        </Part>
      </node>
      <node name="npc_node" size={[230, 230]} active={false}>
        <Align left={0} bottom={0} />
        <Picture sizing="custom" path="images/General/zuoci" />
      </node>
      <Part part="ui/kit/speechBubble" name="npc_say_node" size={[540, 84]} active={false}>
        <Align left={230} bottom={48} />
        <Text name="say" color={INK.paper} width={510} y={7} />
      </Part>
      <node name="rand_cuntory" size="full" active={false}>
        {COUNTRIES.map(({ name, number, x, y }) => (
          <node name={`btn_${name}`} size={[190, 200]} x={x} y={y + 10}>
            <Part part="ui/kit/cardSelected" size={[120, 150]} y={10}>
              <Pulse />
            </Part>
            <Plate size={[120, 36]} y={-76}>
              <Text text={`#new.role.country${number}#`} size={22} />
            </Plate>
            <Button click={`onCountry:${number}`} />
          </node>
        ))}
        <RoundButton
          name="btn_random"
          icon="dice"
          radius={36}
          caption="随机国家"
          x={540}
          click="onCountry:0"
        >
          <Align bottom={54} />
        </RoundButton>
        <GreenButton name="btn_leave" text="返回" small x={400} click="onLeave">
          <Align bottom={23} />
        </GreenButton>
      </node>
    </node>
    <node name="round_country" size="full" active={false}>
      <WindowGround />
      <node name="rand_cuntory_mc">
        <Title text="天命所归" size={96} />
      </node>
      <node name="country_select">
        <CountryGlow />
        <LordPortrait />
        <Title name="country_name" size={72} x={200} y={284} />
        <Plate size={[480, 38]} x={200} y={219} />
        <Note name="country_line" size={20} width={450} shrink x={200} y={219} />
        <SpeechBubble name="say_bg" label="say" size={[460, 96]} x={110} y={140} />
        <node name="general_list" size={[640, 100]}>
          {[0, 1, 2, 3, 4].map((place) => (
            <HeroHead x={(place - 2) * 132}>
              <Picture sizing="custom" />
              <Button click={`onHead:${place}`} />
            </HeroHead>
          ))}
        </node>
        <GreenButton
          name="close_btn"
          text="返回"
          size={[170, 64]}
          x={70}
          y={-220}
          click="onCloseCountry"
        />
        <RedButton
          name="select"
          text="投身此国"
          size={[260, 76]}
          x={320}
          y={-220}
          click="_touch_selectNode"
        />
      </node>
    </node>
    <node name="first_view" size="full">
      <Animator motions={{ open: (node) => tween(node).delay(4.5) }} defaultClip="open" />
      <Pic name="village" path="ui/scenes/first_minutes/opening" size={[1600, 900]} />
      {SHOUTS.map((shout) => (
        <Shout {...shout} />
      ))}
      <node {...onScreen(214, 606)}>
        <Late after={0.4}>
          <GreatLetters text="光和七年，黄巾四起" size={40} />
        </Late>
      </node>
      <Note text="轻触跳过" outline={3} {...onScreen(1206, 684)} />
      <Button click="onSkip" pressScale={1} />
    </node>
  </node>
);
