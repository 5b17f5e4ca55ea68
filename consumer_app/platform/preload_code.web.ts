type LoadCode = (files: string | readonly string[]) => Promise<void>;

/** `import()` calls this global function of the bundler to load code. */
const runtime = globalThis as { __loadBundleAsync?: LoadCode };
const load = runtime.__loadBundleAsync;
const preloadedFiles = new Set<string>();

/** Preloads a script with high priority. Otherwise, browsers load all pictures before the code of the next page. */
function preloadScript(file: string): void {
  if (preloadedFiles.has(file)) return;
  preloadedFiles.add(file);
  const link = document.createElement('link');
  Object.assign(link, { rel: 'preload', as: 'script', fetchPriority: 'high', href: file });
  document.head.append(link);
}

if (load && !__DEV__) {
  const preloadAndLoad: LoadCode = (files) => {
    for (const file of [files].flat()) preloadScript(file);
    return load(files);
  };
  runtime.__loadBundleAsync = Object.assign(preloadAndLoad, load);
}
