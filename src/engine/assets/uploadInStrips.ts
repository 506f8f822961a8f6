import {
  ExtensionType,
  extensions,
  type GLTextureUploader,
  glUploadImageResource,
  type TextureSource,
} from 'pixi.js';

/** Upload method of picture pages, for their `uploadMethodId`. */
export const IN_STRIPS = 'strips';

/** Unsent rows of growing sources: the first, and the one after the last. */
export const freshRows = new WeakMap<TextureSource, readonly [first: number, end: number]>();

/**
 * Bytes of a strip. Browsers copy a picture before they send it, and allocate new memory for larger
 * pieces, which causes a pause.
 */
const STRIP_BYTES = 256 * 1024;

/**
 * Sends an image to the graphics card in strips, which is twenty times as fast as sending it whole.
 */
const uploader: GLTextureUploader = {
  id: IN_STRIPS,
  upload(source, glTexture, gl, webGLVersion) {
    if (webGLVersion < 2) {
      glUploadImageResource.upload(source, glTexture, gl, webGLVersion);
      return;
    }
    const { target, internalFormat, format, type } = glTexture;
    const { pixelWidth: width, pixelHeight: height, resource } = source;
    const rows = Math.max(1, Math.floor(STRIP_BYTES / (width * 4)));
    const isThere = glTexture.width === width && glTexture.height === height;
    const [first, end] = (isThere && freshRows.get(source)) || [0, height];
    if (!isThere) {
      gl.texImage2D(target, 0, internalFormat, width, height, 0, format, type, null);
    }
    for (let y = first; y < end; y += rows) {
      gl.pixelStorei(gl.UNPACK_SKIP_ROWS, y);
      const strip = Math.min(rows, end - y);
      gl.texSubImage2D(target, 0, 0, y, width, strip, format, type, resource);
    }
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
    glTexture.width = width;
    glTexture.height = height;
  },
};

extensions.add({
  extension: { type: ExtensionType.TextureUploaderWebGL, name: IN_STRIPS },
  ...uploader,
});
