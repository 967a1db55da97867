/** Where the school answers when the build names no address: the sandbox on the developer's machine. */
export const ownOrigin = 'http://localhost:8080'
