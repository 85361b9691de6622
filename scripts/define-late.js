const { readDefinition } = require('./group-scripts');

/**
 * A phone starts with a third of the modules, and would define all of them first. Now their definitions stand in one
 * function. React Native asks it for each module that isn't there yet.
 */
function defineLate(code) {
  const [prelude, ...pieces] = code.split(/\n(?=__[dr]\()/);
  const definitions = pieces.filter((piece) => piece.startsWith('__d('));
  const runs = pieces.slice(definitions.length);
  // All that is new stands at the ends of lines, so that source maps still hold.
  const cases = definitions.map((code) => `case ${readDefinition(code).id}:\n${code}break;`);
  return [`${prelude}__registerSegment(0,function(id){switch(id){${cases.join('')}}});`, ...runs].join('\n');
}

/** Wraps the bundler's last step. Browsers get scripts of their own. */
exports.defineLate = (serialize) => async (entry, preModules, graph, options) => {
  const output = await serialize(entry, preModules, graph, options);
  const { dev, platform } = graph.transformOptions;
  if (dev || platform === 'web' || !output.artifacts) return output;
  const artifacts = output.artifacts.map((artifact) =>
    artifact.type === 'js' ? { ...artifact, source: defineLate(artifact.source) } : artifact,
  );
  return { ...output, artifacts };
};
