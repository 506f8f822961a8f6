/*
 * Assembles the second demon, which has no head limb: its eyes are a limb directly on the root.
 * All eight wounds are children of the root as well, so their paths are plain names from wound_1
 * to wound_8, in the order of their steps. The axe strikes in atk1 and the shield in atk2, each
 * found by the name of its limb.
 */
import { Demon } from '@/modules/world_boss/Demon';
import { Crest, Limb, Wound } from '@/modules/world_boss/DemonParts';
import { onDemon } from '@/modules/world_boss/demonFrame';
import { Pulse, Wave } from '@/theme';

/**
 * Limbs without a name, such as the body and the eyes, are not used by any blow. A limb added to
 * _blows needs a name that matches its entry.
 */
export default (
  <node name="demon_2">
    <Demon
      _face={onDemon(100, 138).y}
      _blows={{
        atk1: [{ limb: 'axe', back: -22, blow: 58 }],
        atk2: [{ limb: 'shield', back: -14, blow: 46 }],
      }}
      _wounds={[1, 2, 3, 4, 5, 6, 7, 8].map((step) => `wound_${step}`)}
    />
    <Wave of="scaleY" by={0.004} every={3} />
    <Limb name="axe" part="xingtian/axe" joint={[6, 190]} sway={1.2} />
    <Limb name="shield" part="xingtian/shield" joint={[194, 190]} sway={1.2} />
    <Limb part="xingtian/body" />
    <Crest x={100} y={98} scale={1.3} />
    <Limb part="xingtian/shoulders" />
    <Limb part="xingtian/eyes">
      <Pulse />
    </Limb>
    <Wound
      step={1}
      marks={[
        ['plaster', 28, 252, -11],
        ['tear', 14, 226],
      ]}
    />
    <Wound step={2} marks={[['bandage', -38, 112, 24]]} />
    <Wound
      step={3}
      marks={[
        ['bruise', 144, 204],
        ['plaster', 176, 246, 17],
        ['tear', 190, 222],
      ]}
    />
    <Wound step={4} marks={[['bandage', 238, 112, -24]]} />
    <Wound step={5} marks={[['plaster', 12, 306, -28]]} />
    <Wound step={6} marks={[['plaster', 190, 300, 11]]} />
    <Wound
      step={7}
      marks={[
        ['star', 40, 66],
        ['star', 74, 36],
        ['star', 126, 36],
        ['star', 160, 66],
      ]}
    />
    <Wound step={8} marks={[['flag', 224, 262]]} />
  </node>
);
