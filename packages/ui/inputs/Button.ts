export { default as Button, type ButtonProps } from '@mui/material/Button';
