// The first requests leave when the script that has made them comes to its end.
setTimeout(() => require('expo-router/entry'))
