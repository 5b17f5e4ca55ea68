type LoadCode = (files: string | readonly string[]) => Promise<void>;

/** What the bundler's own `import()` calls. */
const runtime = globalThis as { __loadBundleAsync?: LoadCode };
const load = runtime.__loadBundleAsync;
const asked = new Set<string>();

/** Browsers fetch scripts that are added later after everything else, so a page would wait for all pictures. */
function fetchFirst(file: string): void {
  if (asked.has(file)) return;
  asked.add(file);
  const link = document.createElement('link');
  Object.assign(link, { rel: 'preload', as: 'script', fetchPriority: 'high', href: file });
  document.head.append(link);
}

if (load && !__DEV__) {
  const loadFirst: LoadCode = (files) => {
    for (const file of [files].flat()) fetchFirst(file);
    return load(files);
  };
  runtime.__loadBundleAsync = Object.assign(loadFirst, load);
}
