export const faq = {
  faq: {
    "1": {
      title: "⟦faq.1.title⟧",
      content: "⟦faq.1.content⟧"
    },
    "2": {
      title: "⟦faq.2.title⟧",
      content: "⟦faq.2.content⟧"
    },
    "3": {
      title: "⟦faq.3.title⟧",
      content: "⟦faq.3.content⟧"
    },
    "4": {
      title: "⟦faq.4.title⟧",
      content: "⟦faq.4.content⟧"
    },
    "5": {
      title: "⟦faq.5.title⟧",
      content: "⟦faq.5.content⟧"
    },
    "6": {
      title: "⟦faq.6.title⟧",
      content: "⟦faq.6.content⟧"
    },
    "7": {
      title: "⟦faq.7.title⟧",
      content: "⟦faq.7.content⟧"
    },
    "8": {
      title: "⟦faq.8.title⟧",
      content: "⟦faq.8.content⟧"
    },
    "9": {
      title: "⟦faq.9.title⟧",
      content: "⟦faq.9.content⟧"
    },
    "11": {
      title: "⟦faq.11.title⟧",
      content: "⟦faq.11.content⟧"
    },
    "12": {
      title: "⟦faq.12.title⟧",
      content: "⟦faq.12.content⟧"
    },
    "13": {
      title: "⟦faq.13.title⟧",
      content: "⟦faq.13.content⟧"
    },
    "14": {
      title: "⟦faq.14.title⟧",
      content: "⟦faq.14.content⟧"
    },
    "15": {
      title: "⟦faq.15.title⟧",
      content: "⟦faq.15.content⟧"
    },
    "16": {
      title: "⟦faq.16.title⟧",
      content: "⟦faq.16.content⟧"
    },
    "17": {
      title: "⟦faq.17.title⟧",
      content: "⟦faq.17.content⟧"
    },
    "18": {
      title: "⟦faq.18.title⟧",
      content: "⟦faq.18.content⟧"
    },
    "19": {
      title: "⟦faq.19.title⟧",
      content: "⟦faq.19.content⟧"
    },
    "20": {
      title: "⟦faq.20.title⟧",
      content: "⟦faq.20.content⟧"
    },
    "21": {
      title: "⟦faq.21.title⟧",
      content: "⟦faq.21.content⟧"
    },
    "22": {
      title: "⟦faq.22.title⟧",
      content: "⟦faq.22.content⟧"
    },
    "23": {
      title: "⟦faq.23.title⟧",
      content: "⟦faq.23.content⟧"
    },
    "24": {
      title: "⟦faq.24.title⟧",
      content: "⟦faq.24.content⟧"
    },
    "25": {
      title: "⟦faq.25.title⟧",
      content: "⟦faq.25.content⟧"
    },
    "26": {
      title: "⟦faq.26.title⟧",
      content: "⟦faq.26.content⟧"
    },
    "27": {
      title: "⟦faq.27.title⟧",
      content: "⟦faq.27.content⟧"
    },
    "28": {
      title: "⟦faq.28.title⟧",
      content: "⟦faq.28.content⟧"
    },
    "29": {
      title: "⟦faq.29.title⟧",
      content: "⟦faq.29.content⟧"
    },
    "30": {
      title: "⟦faq.30.title⟧",
      content: "⟦faq.30.content⟧"
    },
    "31": {
      title: "⟦faq.31.title⟧",
      content: "⟦faq.31.content⟧"
    },
    "32": {
      title: "⟦faq.32.title⟧",
      content: "⟦faq.32.content⟧"
    },
    "33": {
      title: "⟦faq.33.title⟧",
      content: "⟦faq.33.content⟧"
    },
    "34": {
      title: "⟦faq.34.title⟧",
      content: "⟦faq.34.content⟧"
    },
    "35": {
      title: "⟦faq.35.title⟧",
      content: "⟦faq.35.content⟧"
    },
    "36": {
      title: "⟦faq.36.title⟧",
      content: "⟦faq.36.content⟧"
    },
    "37": {
      title: "⟦faq.37.title⟧",
      content: "⟦faq.37.content⟧"
    },
    "38": {
      title: "⟦faq.38.title⟧",
      content: "⟦faq.38.content⟧"
    },
    "39": {
      title: "⟦faq.39.title⟧",
      content: "⟦faq.39.content⟧"
    },
    "40": {
      title: "⟦faq.40.title⟧",
      content: "⟦faq.40.content⟧"
    },
    "41": {
      title: "⟦faq.41.title⟧",
      content: "⟦faq.41.content⟧"
    },
    "42": {
      title: "⟦faq.42.title⟧",
      content: "⟦faq.42.content⟧"
    },
    "43": {
      title: "⟦faq.43.title⟧",
      content: "⟦faq.43.content⟧"
    },
    "44": {
      title: "⟦faq.44.title⟧",
      content: "⟦faq.44.content⟧"
    },
    "45": {
      title: "⟦faq.45.title⟧",
      content: "⟦faq.45.content⟧"
    },
    "46": {
      title: "⟦faq.46.title⟧",
      content: "⟦faq.46.content⟧"
    },
    "47": {
      title: "⟦faq.47.title⟧",
      content: "⟦faq.47.content⟧"
    },
    "48": {
      title: "⟦faq.48.title⟧",
      content: "⟦faq.48.content⟧"
    },
    "49": {
      title: "⟦faq.49.title⟧",
      content: "⟦faq.49.content⟧"
    },
    "50": {
      title: "⟦faq.50.title⟧",
      content: "⟦faq.50.content⟧"
    },
    "51": {
      title: "⟦faq.51.title⟧",
      content: "⟦faq.51.content⟧"
    },
    "52": {
      title: "⟦faq.52.title⟧",
      content: "⟦faq.52.content⟧"
    },
    "53": {
      title: "⟦faq.53.title⟧",
      content: "⟦faq.53.content⟧"
    },
    "54": {
      title: "⟦faq.54.title⟧",
      content: "⟦faq.54.content⟧"
    },
    "55": {
      title: "⟦faq.55.title⟧",
      content: "⟦faq.55.content⟧"
    },
    "56": {
      title: "⟦faq.56.title⟧",
      content: "⟦faq.56.content⟧"
    },
    "57": {
      title: "⟦faq.57.title⟧",
      content: "⟦faq.57.content⟧"
    },
    "58": {
      title: "⟦faq.58.title⟧",
      content: "⟦faq.58.content⟧"
    },
    "59": {
      title: "⟦faq.59.title⟧",
      content: "⟦faq.59.content⟧"
    },
    "60": {
      title: "⟦faq.60.title⟧",
      content: "⟦faq.60.content⟧"
    },
    "61": {
      title: "⟦faq.61.title⟧",
      content: "⟦faq.61.content⟧"
    },
    "62": {
      title: "⟦faq.62.title⟧",
      content: "⟦faq.62.content⟧"
    },
    "63": {
      title: "⟦faq.63.title⟧",
      content: "⟦faq.63.content⟧"
    },
    "64": {
      title: "⟦faq.64.title⟧",
      content: "⟦faq.64.content⟧"
    },
    "65": {
      title: "⟦faq.65.title⟧",
      content: "⟦faq.65.content⟧"
    },
    "66": {
      title: "⟦faq.66.title⟧",
      content: "⟦faq.66.content⟧"
    },
    "67": {
      title: "⟦faq.67.title⟧",
      content: "⟦faq.67.content⟧"
    },
    "68": {
      title: "⟦faq.68.title⟧",
      content: "⟦faq.68.content⟧"
    },
    "69": {
      title: "⟦faq.69.title⟧",
      content: "⟦faq.69.content⟧"
    },
    "70": {
      title: "⟦faq.70.title⟧",
      content: "⟦faq.70.content⟧"
    },
    "71": {
      title: "⟦faq.71.title⟧",
      content: "⟦faq.71.content⟧"
    },
    "72": {
      title: "⟦faq.72.title⟧",
      content: "⟦faq.72.content⟧"
    },
    "73": {
      title: "⟦faq.73.title⟧",
      content: "⟦faq.73.content⟧"
    },
    "74": {
      title: "⟦faq.74.title⟧",
      content: "⟦faq.74.content⟧"
    },
    "75": {
      title: "⟦faq.75.title⟧",
      content: "⟦faq.75.content⟧"
    },
    "76": {
      title: "⟦faq.76.title⟧",
      content: "⟦faq.76.content⟧"
    },
    "77": {
      title: "⟦faq.77.title⟧",
      content: "⟦faq.77.content⟧"
    },
    "78": {
      title: "⟦faq.78.title⟧",
      content: "⟦faq.78.content⟧"
    },
    "79": {
      title: "⟦faq.79.title⟧",
      content: "⟦faq.79.content⟧"
    },
    "80": {
      title: "⟦faq.80.title⟧",
      content: "⟦faq.80.content⟧"
    },
    "81": {
      title: "⟦faq.81.title⟧",
      content: "⟦faq.81.content⟧"
    }
  }
} as const;
