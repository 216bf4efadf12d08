module.exports = api => {
  const isTest = api.env("test");
  const isWeb = api.caller(caller => caller?.platform === "web");
  return {
    presets: [["babel-preset-expo", { worklets: !isWeb }]],
    plugins: [
      // Jest runs CommonJS: an untransformed import() would never resolve there
      ...(isTest ? ["@babel/plugin-transform-dynamic-import"] : []),
      // only phones run an animation's code from its text
      ...(isWeb ? [["react-native-worklets/plugin", { omitNativeOnlyData: true }]] : [])
    ]
  };
};
