const { createHash } = require('node:crypto');

/** The characters of code that a slow connection loads during the delay of one more request. */
const REQUEST = 60_000;

const isLazy = (dependency) => Boolean(dependency.data.data.asyncType);

/** All modules that this one depends on. */
const closureOf = (graph, path, found = new Set()) => {
  if (found.has(path)) return found;
  found.add(path);
  for (const dependency of graph.dependencies.get(path)?.dependencies.values() ?? [])
    if (dependency.absolutePath && !isLazy(dependency)) closureOf(graph, dependency.absolutePath, found);
  return found;
};

/** For each shared module, the lazily imported ones that need it. */
const findUsers = (graph, shared) => {
  const dependencies = [...graph.dependencies.values()].flatMap((module) => [...module.dependencies.values()]);
  const users = new Map(shared.map((path) => [path, new Set()]));
  for (const lazy of new Set(dependencies.filter(isLazy).map(({ absolutePath }) => absolutePath)))
    for (const path of closureOf(graph, lazy)) users.get(path)?.add(lazy);
  return users;
};

/**
 * The gain of merging two groups into one file: the saved request, minus the code that is then loaded unnecessarily.
 */
const gainOf = (one, other) => {
  const both = [...one.users].filter((user) => other.users.has(user)).length;
  return both * REQUEST - (other.users.size - both) * one.size - (one.users.size - both) * other.size;
};

const joined = (one, other) => ({
  users: new Set([...one.users, ...other.users]),
  size: one.size + other.size,
  modules: [...one.modules, ...other.modules],
});

/** Groups modules that the same lazy parts need, then merges similar groups as long as that saves time. */
const groupModules = (modules) => {
  const alike = new Map();
  for (const module of modules) {
    const key = [...module.users].join();
    const group = { users: module.users, size: module.code.length, modules: [module] };
    alike.set(key, alike.has(key) ? joined(alike.get(key), group) : group);
  }
  let groups = [...alike.values()];
  const gains = new Map();
  for (;;) {
    let best = { gain: 0 };
    groups.forEach((one, index) => {
      if (!gains.has(one)) gains.set(one, new Map());
      for (const other of groups.slice(index + 1)) {
        if (!gains.get(one).has(other)) gains.get(one).set(other, gainOf(one, other));
        const gain = gains.get(one).get(other);
        if (gain > best.gain) best = { gain, one, other };
      }
    });
    const { one, other } = best;
    if (!one) return groups;
    groups = [...groups.filter((group) => group !== one && group !== other), joined(one, other)];
  }
};

/** The shared file's modules one by one: each begins a line, in the order of their numbers. */
const readModules = ({ source, metadata }, users, idOf) => {
  const pieces = source.split(/\n(?=__d\()/);
  const paths = metadata.modulePaths.toSorted((one, other) => idOf(one) - idOf(other));
  if (pieces.length !== paths.length || pieces.some((piece, index) => !piece.includes(`,${idOf(paths[index])},`)))
    throw new Error('The bundler writes shared code in another way than splitSharedCode.cjs reads it');
  return pieces.map((code, index) => ({ code, users: users.get(paths[index]) }));
};

const named = (shared, source, name) => {
  const hash = createHash('md5').update(source).digest('hex');
  return { ...shared, source, filename: shared.filename.replace(/__common-\w+/, `${name}-${hash}`) };
};

/**
 * The bundler puts everything that two lazy screens share into one file, which every page loads. This replaces it with
 * files of modules that are used together, and a table that tells `importLater.js` which of them a screen needs.
 */
const split = ({ artifacts, assets }, graph, idOf) => {
  const shared = artifacts.find(({ filename }) => filename.includes('/__common-'));
  if (!shared) return { artifacts, assets };
  const groups = groupModules(readModules(shared, findUsers(graph, shared.metadata.modulePaths), idOf));
  const files = groups.map(({ modules }) => ({
    ...named(shared, modules.map(({ code }) => code).join('\n'), 'shared'),
    metadata: { ...shared.metadata, isAsync: true },
  }));
  const needs = {};
  groups.forEach(({ users }, index) => users.forEach((path) => (needs[idOf(path)] ??= []).push(index)));
  const table = { files: files.map(({ filename }) => `/${filename}`), needs };
  const loader = named(shared, `sharedCode=${JSON.stringify(table)}`, 'sharedCode');
  const others = artifacts.filter((artifact) => artifact !== shared);
  for (const { metadata } of others)
    metadata.requires = metadata.requires?.map((name) => (name === shared.filename ? loader.filename : name));
  return { artifacts: [...others, loader, ...files], assets };
};

const shorten = (text) => text.replaceAll(/(-[0-9a-f]{8})[0-9a-f]{24}(?=\.js)/g, '$1');

/**
 * The first page contains all file names, so they are shortened: a quarter of the hash still distinguishes versions.
 */
const withShortNames = ({ artifacts, assets }) => ({
  artifacts: artifacts.map((artifact) => ({
    ...artifact,
    filename: shorten(artifact.filename),
    source: shorten(artifact.source),
    metadata: { ...artifact.metadata, requires: artifact.metadata.requires?.map(shorten) },
  })),
  assets,
});

/** Wraps Expo's serializer. Only the built web app is split; with source maps it stays as the bundler made it. */
exports.splitSharedCode = (serialize) =>
  Object.assign(async (entry, preModules, graph, options) => {
    const result = await serialize(entry, preModules, graph, options);
    const { platform } = graph.transformOptions;
    if (platform !== 'web' || !result.artifacts || options.serializerOptions?.includeSourceMaps) return result;
    const idOf = (path) => options.createModuleId(path, { platform, environment: 'client' });
    return withShortNames(split(result, graph, idOf));
  }, serialize);
