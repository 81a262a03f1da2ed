/** Jest can't load modules asynchronously: there, late code is required at the moment when it is asked for. */
const requireLateCode = ({ template }) => {
  const lateRequire = template.expression('Promise.resolve().then(() => require(SOURCE))');
  return {
    visitor: {
      CallExpression(path) {
        const {
          callee,
          arguments: [SOURCE],
        } = path.node;
        if (callee.type === 'Import') path.replaceWith(lateRequire({ SOURCE }));
      },
    },
  };
};

module.exports = (api) => {
  api.cache.using(() => process.env.NODE_ENV);
  return {
    // Tests get the code that phones get, not the slower one for old engines.
    presets: [['babel-preset-expo', { decorators: { legacy: true }, unstable_transformProfile: 'hermes-stable' }]],
    env: { test: { plugins: [requireLateCode] } },
  };
};
