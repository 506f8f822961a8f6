import {
  type BatcherOptions,
  colorBitGl,
  compileHighShaderGlProgram,
  DefaultBatcher,
  DefaultShader,
  generateTextureBatchBitGl,
  type Renderer,
  roundPixelsBitGl,
} from 'pixi.js';

export const GREY = 'grey';

const withoutColour = {
  name: 'grey-bit',
  fragment: {
    end: 'finalColor.rgb = vec3(dot(finalColor.rgb, vec3(0.299, 0.587, 0.114)));',
  },
};

let shader: DefaultShader | null = null;

/** Gathers what is drawn grey into few draw calls, as the renderer does with everything else. */
export class GreyBatcher extends DefaultBatcher {
  constructor(options: BatcherOptions) {
    super(options);
    shader ??= greyShader(options.maxTextures);
    Object.assign(this, { name: GREY, shader });
  }
}

/** Lets the graphics card build its program ahead: everything would halt when the first picture turns grey. */
export function prepareGrey(renderer: Renderer): void {
  if ('gl' in renderer) {
    shader ??= greyShader(renderer.limits.maxBatchableTextures);
    renderer.shader.bind(shader, true);
  }
}

function greyShader(maxTextures: number): DefaultShader {
  const made = new DefaultShader(maxTextures);
  made.glProgram = compileHighShaderGlProgram({
    name: 'grey-batch',
    bits: [colorBitGl, generateTextureBatchBitGl(maxTextures), roundPixelsBitGl, withoutColour],
  });
  return made;
}
