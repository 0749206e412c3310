module.exports = (api) => {
  const test = api.env('test');
  return {
    presets: ['babel-preset-expo'],
    // Jest runs CommonJS, which knows no import().
    plugins: test ? ['dynamic-import-node'] : [],
  };
};
