// iPhones read codes by themselves, and this package would bring a large library along
module.exports = {
  dependencies: {
    "react-native-vision-camera-barcode-scanner": { platforms: { ios: null } }
  }
};
