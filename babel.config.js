module.exports = api => {
  const isTest = api.env("test");
  return {
    presets: ["babel-preset-expo"],
    // Jest runs CommonJS: an untransformed import() would never resolve there
    plugins: isTest ? ["@babel/plugin-transform-dynamic-import"] : []
  };
};
