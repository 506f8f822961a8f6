/*
 * Assembles the first demon from separately moving limbs, with eight wounds laid over them. The
 * Demon component finds its parts by name: _blows refers to the limbs that strike, and _wounds
 * lists the paths of the wounds from step 1 to step 8. A limb or wound that is renamed or moved to
 * another parent therefore needs the same change in these props.
 */
import { Demon } from '@/modules/world_boss/Demon';
import { Crest, Limb, Wound } from '@/modules/world_boss/DemonParts';
import { onDemon } from '@/modules/world_boss/demonFrame';
import { Pulse, Wave } from '@/theme';

/**
 * The head turns about this point. The eyes and the four wounds inside the head take the same
 * point as `on`, so they must change together with the joint.
 */
const NECK = [100, 160] as const;

/**
 * Wounds 1 to 4 are children of the head and sway with it, hence their paths start with
 * head/limb/; wounds 5 to 8 hang directly on the demon. In each blow, `back` and `blow` have
 * opposite signs, so the axe first goes -22 one way and then 58 the other.
 */
export default (
  <node name="demon_1">
    <Demon
      _face={onDemon(100, 130).y}
      _blows={{
        atk1: [{ limb: 'axe', back: -22, blow: 58 }],
        atk2: [
          { limb: 'left', back: 12, blow: -34 },
          { limb: 'right', back: -12, blow: 34 },
        ],
      }}
      _wounds={[
        'head/limb/wound_1',
        'head/limb/wound_2',
        'head/limb/wound_3',
        'head/limb/wound_4',
        'wound_5',
        'wound_6',
        'wound_7',
        'wound_8',
      ]}
    />
    <Wave of="scaleY" by={0.004} every={3} />
    <Limb name="axe" part="chiyou/axe" joint={[6, 190]} sway={1.2} />
    <Limb name="trident" part="chiyou/trident" joint={[194, 190]} sway={1.2} />
    <Limb part="chiyou/body" />
    <Limb name="left" part="chiyou/left" joint={[14, 214]} sway={0.8} />
    <Limb name="right" part="chiyou/right" joint={[186, 214]} sway={0.8} />
    <Limb part="chiyou/shoulders" />
    <Crest x={98} y={24} />
    <Limb name="head" part="chiyou/head" joint={NECK} sway={0.9}>
      <Limb part="chiyou/eyes" joint={NECK} on={NECK}>
        <Pulse />
      </Limb>
      <Wound
        step={1}
        on={NECK}
        marks={[
          ['plaster', 70, 136, -11],
          ['tear', 50, 116],
        ]}
      />
      <Wound step={2} on={NECK} marks={[['bandage', 8, 12, 14]]} />
      <Wound
        step={3}
        on={NECK}
        marks={[
          ['bruise', 121, 113],
          ['plaster', 122, 70, 17],
          ['tear', 152, 112],
        ]}
      />
      <Wound step={4} on={NECK} marks={[['bandage', 192, 4, -14]]} />
    </Limb>
    <Wound step={5} marks={[['plaster', 56, 226, -28]]} />
    <Wound step={6} marks={[['plaster', 148, 216, 11]]} />
    <Wound
      step={7}
      marks={[
        ['star', 30, 22],
        ['star', 70, 50],
        ['star', 134, 46],
        ['star', 172, 20],
      ]}
    />
    <Wound step={8} marks={[['flag', 176, 250]]} />
  </node>
);
