import { fetchFile } from './fetchFile.ts';

/** A tag with which a built page asks for one of its scripts. */
const TAG =
  /\s*<(?:script type="module"|link rel="modulepreload") crossorigin (?:src|href)="[^"]+">(?:<\/script>)?/g;

/**
 * Lets a built page fetch the scripts that it begins with itself, since a tag whose request gets lost waits for ever. The
 * first of them runs as soon as all are in the browser's cache.
 */
export function fetchScriptsFirst(page: string, scripts: Iterable<string>): string {
  const addresses = Array.from(scripts, (file) => `./${file}`);
  const start = START.replace('SCRIPTS', JSON.stringify(addresses)).replace(
    'FETCH',
    String(fetchFile),
  );
  return page.replace(TAG, '').replace('</head>', () => `${start}</head>`);
}

/**
 * Script at the start of the page. If one of the program's own requests gets lost, the page is
 * reloaded, after a longer time with each attempt.
 */
const START = `  <script type="module">
      const scripts = SCRIPTS;
      const fetchFile = FETCH;
      const bring = async (href) => {
        await (await fetchFile(href, 'default')).blob();
        // The browser compiles this script while the others are still loading.
        const link = Object.assign(document.createElement('link'), { rel: 'modulepreload', href });
        document.head.append(link);
      };
      const start = async () => {
        await Promise.all(scripts.map(bring));
        void import(scripts[0]);
      };
      // Outlives the reload also where the browser forbids all storage.
      const patience = history.state?.patience ?? 8;
      const look = () => {
        if (document.querySelector('canvas')) {
          history.replaceState(null, '');
        } else {
          history.replaceState({ patience: patience * 2 }, '');
          location.reload();
        }
      };
      start().finally(() => setTimeout(look, patience * 1000));
    </script>
  `;
