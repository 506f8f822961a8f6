/*
 * Shows a guard met in the hall, with his name, his talk and his formation on a board of nine
 * places. Below are three buttons for generals, equipment and guides, a row of three choices, and
 * the inspire bonuses with their button. The choices exist twice, as normal before a fight and
 * lose after a defeat, in the same positions and with the same names btn_1 to btn_3. Show one
 * group at a time, and find a button through its group.
 */
import { onScreen } from '@/core/common/onScreen';
import { BlockInput, Sprite } from '@/engine';
import { GoldPrice } from '@/modules/ancient_city/GoldPrice';
import { MeetNpc } from '@/modules/ancient_city/MeetNpc';
import {
  GoldButton,
  INK,
  LowerEdge,
  Note,
  Part,
  Plate,
  Rich,
  RoundButton,
  SpeechBubble,
  Text,
} from '@/theme';

/** The picture has a clear margin, which reaches beyond the panel. */
const BOARD = 240;
/** Distance of two places in the formation's picture. */
const STEP = (38 / 150) * BOARD;
/**
 * Filled row by row from the top left, with y pointing up. STEP is 38 / 150 * 240 = 60.8, so n1
 * lies at (-60.8, 60.8), n5 in the middle and n9 at (60.8, -60.8). The texts are 2 narrower than a
 * step, so neighbours don't touch. STEP follows BOARD, which keeps the names on the picture's
 * places if the board is resized.
 */
const PLACES = Array.from({ length: 9 }, (_, index) => ({
  name: `n${index + 1}`,
  x: ((index % 3) - 1) * STEP,
  y: (1 - Math.floor(index / 3)) * STEP,
}));
/**
 * Gives radius and position together for the round buttons at the lower left. Indexes 0, 1 and 2
 * put them at x = 52, 132 and 212; with a diameter of 60 that leaves gaps of 20. A fourth would
 * end at 322, still clear of the choices around 510.
 */
const leftAt = (index: number) => ({ radius: 30, ...onScreen(52 + index * 80, 664) });

/** Overlay for the hall with the player's general. */
export default (
  <node name="meet_npc" size="full">
    <MeetNpc />
    <BlockInput />
    <node name="guard" size={[290, 372]} {...onScreen(948, 394)}>
      <Sprite />
    </node>
    <Plate name="plate" size={[176, 44]} {...onScreen(948, 592)}>
      <Rich name="name" size={26} y={1} />
    </Plate>
    <SpeechBubble name="talk" size={[230, 84]} {...onScreen(928, 198)} />
    <Part part="ui/kit/panelPlain" name="formation" size={[222, 244]} {...onScreen(1158, 196)}>
      <Text text="#ancientCity.enemies#" size={22} color={INK.heading} y={98} />
      <node name="picture" size={[BOARD, BOARD]} y={-17}>
        <Sprite sizing="custom" />
        {PLACES.map((place) => (
          <Text size={18} color={0xffff99} outline={4} width={STEP - 2} shrink {...place} />
        ))}
      </node>
    </Part>

    <LowerEdge radius={72} {...onScreen(640, 650)} />
    <RoundButton
      name="general"
      colour="bronze"
      icon="general"
      caption="#ancientCity.general#"
      click="generalView"
      {...leftAt(0)}
    />
    <RoundButton
      name="equip"
      colour="blue"
      icon="装备"
      caption="#ancientCity.equip#"
      click="equipView"
      {...leftAt(1)}
    />
    <RoundButton
      name="gonglue"
      colour="green"
      icon="妙计"
      caption="#ancientCity.guide#"
      click="guide"
      {...leftAt(2)}
    />
    <node name="normal">
      <RoundButton
        name="btn_1"
        icon="exit"
        caption="#ancientCity.escape#"
        click="escape"
        {...onScreen(510, 662)}
      />
      <RoundButton
        name="btn_2"
        colour="green"
        icon="闪避"
        caption="#ancientCity.detour#"
        click="detour"
        {...onScreen(770, 662)}
      >
        <GoldPrice name="price" y={38} />
      </RoundButton>
      <RoundButton
        name="btn_3"
        radius={58}
        icon="征战"
        caption="#ancientCity.attack#"
        click="attack"
        {...onScreen(640, 650)}
      />
    </node>
    <node name="lose">
      <RoundButton
        name="btn_1"
        icon="exit"
        caption="#ancientCity.quit#"
        click="quit"
        {...onScreen(510, 662)}
      />
      <RoundButton
        name="btn_2"
        colour="green"
        icon="锦囊"
        caption="#ancientCity.bribe#"
        click="bribe"
        {...onScreen(770, 662)}
      >
        <GoldPrice name="price" text="20" y={38} />
      </RoundButton>
      <RoundButton
        name="btn_3"
        radius={58}
        icon="征战"
        caption="#ancientCity.again#"
        click="continueAtk"
        {...onScreen(640, 650)}
      >
        <GoldPrice name="price" y={54} />
      </RoundButton>
    </node>
    <node name="inspire">
      <node name="isp_bg">
        <Note name="atk" text="#dialog.pvp.text11#" align="left" {...onScreen(868, 688)} />
        <Text name="atk_num" size={22} color={INK.gain} align="left" {...onScreen(914, 688)} />
        <Note name="def" text="#dialog.pvp.text12#" align="left" {...onScreen(984, 688)} />
        <Text name="def_num" size={22} color={INK.gain} align="left" {...onScreen(1030, 688)} />
      </node>
      <GoldButton
        name="isp_btn"
        small
        text="#dialog.pvp.text14#"
        size={[130, 46]}
        click="inspire"
        {...onScreen(1190, 688)}
      >
        <GoldPrice name="price" text="1" x={46} y={28} />
      </GoldButton>
    </node>
  </node>
);
